import { useEffect, useId, useRef, useState } from 'react';
import { GETOTP, ValidateOTP } from '../../Gm_Profile_MCS/account';
import { closeFeedback } from '../../runtime/screens/feedback';
import { ActionButton } from '../../ui/buttons/ActionButton';
import { TextField } from '../../ui/forms/Field';
import { Form } from '../../ui/forms/Form';
import { useForm } from '../../ui/forms/useForm';
import { BottomSheet } from '../../ui/sheets/BottomSheet';
import styles from './OTPBlock.module.css';

interface OTPBlockProps {
  /** The e-mail address that the code was sent to. */
  txtgradumusername: string;
  /** The member has entered the right code. */
  OTPEvent(): void | Promise<void>;
  onClose(): void;
}

const codeLength = 4;

/** Asks for the one-time code, over the form that requested it. */
export function OTPBlock({ txtgradumusername, OTPEvent, onClose }: OTPBlockProps) {
  const field = useRef<HTMLInputElement>(null);
  const textId = useId();
  const [note, setNote] = useState('');
  const form = useForm({
    values: { code: '' },
    check: ({ code }) => ({ code: code.length < codeLength ? 'Enter the four digits from our e-mail.' : '' }),
    send: ({ code }, { signal }) => ValidateOTP({ Otp: code, Username: txtgradumusername }, signal),
    sent: OTPEvent,
  });
  const { onChange, ...code } = form.field('code');

  useEffect(() => field.current?.focus(), []);

  async function resend(): Promise<void> {
    setNote('');
    closeFeedback();
    await GETOTP(txtgradumusername);
    form.change({ code: '' });
    setNote('A new code is on its way. The old one no longer works.');
  }

  return (
    <BottomSheet title="Enter your code" describedBy={textId} onClose={onClose}>
      <Form form={form} submit="Continue">
        <p id={textId}>If {txtgradumusername} has an account, you'll find the code in your inbox now.</p>
        <TextField
          ref={field}
          label="Four-digit code"
          inputMode="numeric"
          autoComplete="one-time-code"
          onChange={(typed) => onChange(typed.replace(/\D/g, '').slice(0, codeLength))}
          {...code}
        />
      </Form>
      <div className={styles.resend}>
        <output>{note}</output>
        <ActionButton look="plain" onClick={resend}>
          Send a new code
        </ActionButton>
      </div>
    </BottomSheet>
  );
}
