import { Frown, Meh, Smile } from 'lucide-react';
import { useState } from 'react';
import { LocalLoginDetails } from '../../Gm_Profile_MCS/localTables';
import { AppFeeBack } from '../../Gm_Profile_MCS/requests';
import { showFeedback } from '../../runtime/feedback';
import { dateTimeText } from '../../runtime/format';
import { BottomSheet } from '../../ui/BottomSheet';
import { Field } from '../../ui/Field';
import { Form } from '../../ui/Form';
import styles from './FeedBack.module.css';

const faces = [
  { Emoji: 'Happy', label: 'I like it', Icon: Smile },
  { Emoji: 'Normal', label: 'It is all right', Icon: Meh },
  { Emoji: 'Sad', label: 'I do not like it', Icon: Frown },
];

interface FeedBackProps {
  ClosePopUp(): void;
  /** The feedback has been sent. */
  successEvent(): void;
}

export function FeedBack({ ClosePopUp, successEvent }: FeedBackProps) {
  const [FeedBack, choose] = useState('');
  const [Comments, setComments] = useState('');
  const [isTried, setIsTried] = useState(false);
  const isFaceMissing = isTried && !FeedBack;

  async function submit(): Promise<void> {
    setIsTried(true);
    if (!FeedBack) return;
    const { userID: UserId, username: Username } = await LocalLoginDetails.first();
    await AppFeeBack({ UserId, Username, FeedBack, Comments, DateandTime: dateTimeText(new Date()) });
    successEvent();
    showFeedback('success', 'Thank you for your feedback.');
  }

  return (
    <BottomSheet title="How do you like Gradum?" onClose={ClosePopUp}>
      <Form submit="Send" onSubmit={submit}>
        <fieldset className={styles.faces}>
          <legend className="visually-hidden">Your rating</legend>
          {faces.map(({ Emoji, label, Icon }) => (
            <label key={Emoji} className={styles.face}>
              <input type="radio" name="Emoji" checked={FeedBack === Emoji} onChange={() => choose(Emoji)} aria-invalid={isFaceMissing} />
              <Icon aria-hidden="true" />
              {label}
            </label>
          ))}
        </fieldset>
        {isFaceMissing && (
          <p className={styles.fault} role="alert">
            Choose the face that fits.
          </p>
        )}
        <Field label="What would you change? (optional)">
          {(control) => <textarea {...control} rows={4} maxLength={2000} value={Comments} onChange={(event) => setComments(event.target.value)} />}
        </Field>
      </Form>
    </BottomSheet>
  );
}
