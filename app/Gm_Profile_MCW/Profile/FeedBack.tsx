import { Frown, Meh, Smile } from 'lucide-react';
import { AppFeedback } from '../../Gm_Profile_CS/records';
import { LocalLoginDetails } from '../../Gm_Profile_MCS/localTables';
import { AppFeeBack } from '../../Gm_Profile_MCS/messagesToOffice';
import { showFeedback } from '../../runtime/screens/feedback';
import { dateTimeText } from '../../runtime/texts/format';
import { Form } from '../../ui/forms/Form';
import { TextArea } from '../../ui/forms/TextArea';
import { useForm } from '../../ui/forms/useForm';
import { BottomSheet } from '../../ui/sheets/BottomSheet';
import styles from './FeedBack.module.css';

const faces = [
  { Emoji: 'Happy', label: 'I like it', Icon: Smile },
  { Emoji: 'Normal', label: "It's OK", Icon: Meh },
  { Emoji: 'Sad', label: "I don't like it", Icon: Frown },
];

interface FeedBackProps {
  ClosePopUp(): void;
  /** The feedback has been sent. */
  successEvent(): void;
}

export function FeedBack({ ClosePopUp, successEvent }: FeedBackProps) {
  const form = useForm({
    request: AppFeedback,
    draft: 'feedback',
    values: { FeedBack: '', Comments: '' },
    check: ({ FeedBack }) => ({ FeedBack: FeedBack ? '' : 'Choose the face that fits.' }),
    async send(given, { deed }) {
      const { userID: UserId, username: Username } = await LocalLoginDetails.first();
      await AppFeeBack({ UserId, Username, ...given, DateandTime: dateTimeText(new Date()) }, deed);
    },
    sent() {
      successEvent();
      showFeedback('success', 'Thank you for your feedback.');
    },
  });
  const face = form.field('FeedBack');

  return (
    <BottomSheet title="How do you like Gradum?" onClose={ClosePopUp}>
      <Form form={form} submit="Send">
        <fieldset className={styles.faces}>
          <legend className="visually-hidden">Your rating</legend>
          {faces.map(({ Emoji, label, Icon }) => (
            <label key={Emoji} className={styles.face}>
              <input type="radio" name="Emoji" checked={face.value === Emoji} onChange={() => face.onChange(Emoji)} aria-invalid={Boolean(face.error)} />
              <Icon aria-hidden="true" />
              {label}
            </label>
          ))}
        </fieldset>
        {face.error && (
          <p className={styles.fault} role="alert">
            {face.error}
          </p>
        )}
        <TextArea label="What would you change? (optional)" rows={4} {...form.field('Comments')} />
      </Form>
    </BottomSheet>
  );
}
