import { useEffect } from 'react';
import { GETOTP } from '../../Gm_Profile_MCS/account';
import { ValidateTextData } from '../../Gm_Profile_MCS/ValidateTextData';
import { discardDraft, useDraft } from '../../runtime/screens/drafts';
import { TextField } from '../../ui/forms/Field';
import { Form } from '../../ui/forms/Form';
import { useForm } from '../../ui/forms/useForm';
import { OTPBlock } from './OTPBlock';

interface ForgotPasswordProps {
  /** A code has been sent to this e-mail address, if it has an account. */
  ForgotSubmitEvent(txtemailID: string): void | Promise<void>;
  /** The member has entered the right code. */
  OTPEvent(username: string): void | Promise<void>;
}

/** A phone may close the app while its owner looks for the code in their mail. The form then still asks for that code. */
const draft = 'code for a new password';
const minutesValid = 10;

const forget = () => void discardDraft(draft);

export function ForgotPassword({ ForgotSubmitEvent, OTPEvent }: ForgotPasswordProps) {
  /** The address that the code was sent to, whatever has been typed since. */
  const { written, write } = useDraft<{ username: string; at: number }>(draft);
  const { username, at = 0 } = written;
  const isValid = Date.now() - at < minutesValid * 60_000;
  useEffect(() => forget, []);
  const form = useForm({
    values: { txtemailID: '' },
    check: ({ txtemailID }) => ({
      txtemailID: ValidateTextData(txtemailID, 'e-mail address').IsValid ? '' : 'Enter the e-mail address you log in with.',
    }),
    send: ({ txtemailID }, { signal }) => GETOTP(txtemailID, signal),
    sent(_, { txtemailID }) {
      write({ username: txtemailID, at: Date.now() });
      return ForgotSubmitEvent(txtemailID);
    },
  });

  return (
    <>
      <Form form={form} submit="Send me a code">
        <p>We'll e-mail you a code. With it, you can choose a new password.</p>
        <TextField label="E-mail address" type="email" autoComplete="username" {...form.field('txtemailID')} />
      </Form>
      {username && isValid && <OTPBlock txtgradumusername={username} OTPEvent={() => OTPEvent(username)} onClose={forget} />}
    </>
  );
}
