import { useEffect, useState } from 'react';
import { GETOTP } from '../../Gm_Profile_MCS/account';
import { ValidateTextData } from '../../Gm_Profile_MCS/ValidateTextData';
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

const lastSent = 'last code sent';
const minutesValid = 10;

/** A phone may close the app while its owner looks for the code in their mail. The form then still asks for that code. */
function lastSentTo(): string | undefined {
  const { username, at } = JSON.parse(localStorage.getItem(lastSent) ?? '{}');
  return Date.now() - at < minutesValid * 60_000 ? username : undefined;
}

const forgetLastSent = () => localStorage.removeItem(lastSent);

export function ForgotPassword({ ForgotSubmitEvent, OTPEvent }: ForgotPasswordProps) {
  /** The address that the code was sent to, whatever has been typed since. */
  const [username, setUsername] = useState(lastSentTo);
  useEffect(() => forgetLastSent, []);
  const form = useForm({
    values: { txtemailID: '' },
    check: ({ txtemailID }) => ({
      txtemailID: ValidateTextData(txtemailID, 'e-mail address').IsValid ? '' : 'Enter the e-mail address you log in with.',
    }),
    send: ({ txtemailID }, { signal }) => GETOTP(txtemailID, signal),
    sent(_, { txtemailID }) {
      localStorage.setItem(lastSent, JSON.stringify({ username: txtemailID, at: Date.now() }));
      setUsername(txtemailID);
      return ForgotSubmitEvent(txtemailID);
    },
  });

  function close(): void {
    forgetLastSent();
    setUsername(undefined);
  }

  return (
    <>
      <Form form={form} submit="Send me a code">
        <p>We'll e-mail you a code. With it, you can choose a new password.</p>
        <TextField label="E-mail address" type="email" autoComplete="username" {...form.field('txtemailID')} />
      </Form>
      {username !== undefined && <OTPBlock txtgradumusername={username} OTPEvent={() => OTPEvent(username)} onClose={close} />}
    </>
  );
}
