import { PostRegisterEventsRequest } from '../Gm_Events_IS/events';
import { type Event, SubmitEventRegistration } from '../Gm_Events_MCS/events';
import { useMember } from '../Gm_Profile_MCS/member';
import { ValidateTextData } from '../Gm_Profile_MCS/ValidateTextData';
import { showFeedback } from '../runtime/screens/feedback';
import { TextField } from '../ui/forms/Field';
import { Form } from '../ui/forms/Form';
import { useForm } from '../ui/forms/useForm';
import { BottomSheet } from '../ui/sheets/BottomSheet';

interface RegisterFormProps {
  event: Event;
  EventRegisterSuccess?(): Promise<void>;
  ClosePopUp(): void;
}

/** They only cause a warning, because some names do contain them. */
const specialCharacters = /[!-'*-\-/:-@[-^`{-~]/;

const isNumber = (typed: string) => !typed.trim() || ValidateTextData(typed.replace(/[\s+()./-]/g, ''), 'phone number').IsValid;

/** The name and contact details that the organisers get. */
export function RegisterForm({ event, EventRegisterSuccess, ClosePopUp }: RegisterFormProps) {
  const { fname = '', username = '' } = useMember() ?? {};
  const form = useForm({
    request: PostRegisterEventsRequest,
    draft: `registration for event ${event.EVENTID}`,
    values: { Name: fname, Email: username, Mobileno: '' },
    check: ({ Name, Email, Mobileno }) => ({
      Name: Name.trim() ? '' : 'Enter your name.',
      Email: ValidateTextData(Email, 'e-mail address').IsValid ? '' : 'That address looks incomplete. Try name@example.org.',
      Mobileno: isNumber(Mobileno) ? '' : 'That number looks incomplete. Check it, or leave it out.',
    }),
    send: (attendee, { deed }) => SubmitEventRegistration(event, attendee, deed),
    async sent() {
      ClosePopUp();
      await EventRegisterSuccess?.();
      showFeedback('success', "You're registered. See you there!");
    },
  });
  const name = form.field('Name');
  const isUnusual = name.value !== fname && specialCharacters.test(name.value);
  return (
    <BottomSheet title="Register" detail={event.EventName} onClose={ClosePopUp}>
      <Form form={form} submit="Register">
        <TextField label="Name" autoComplete="name" isTypedOnly warning={isUnusual ? 'Avoid Special Characters in fullname' : ''} {...name} />
        <TextField label="E-mail address" type="email" autoComplete="email" isTypedOnly {...form.field('Email')} />
        <TextField label="Mobile number (optional)" type="tel" autoComplete="tel" isTypedOnly {...form.field('Mobileno')} />
      </Form>
    </BottomSheet>
  );
}
