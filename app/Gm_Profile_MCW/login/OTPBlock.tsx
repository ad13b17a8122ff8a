import { X } from 'lucide-react';
import { useId, useState } from 'react';
import { GETOTP, ValidateOTP } from '../../Gm_Profile_MCS/account';
import { ActionButton } from '../../ui/ActionButton';
import { TextField } from '../../ui/Field';
import { Form } from '../../ui/Form';
import { useForm } from '../../ui/useForm';
import { useModal } from '../../ui/useModal';
import styles from './OTPBlock.module.css';

interface OTPBlockProps {
  /** Whose code it is. */
  txtgradumusername: string;
  /** The code was right. */
  OTPEvent(): void | Promise<void>;
  onClose(): void;
}

const codeLength = 4;

/** Asks for the one-time password over the form that had it sent. */
export function OTPBlock({ txtgradumusername, OTPEvent, onClose }: OTPBlockProps) {
  const titleId = useId();
  const modal = useModal(onClose);
  const [note, setNote] = useState('');
  const form = useForm({
    values: { code: '' },
    check: ({ code }) => ({ code: code.length < codeLength ? 'Type the four digits from our e-mail.' : '' }),
    send: ({ code }, { signal }) => ValidateOTP({ Otp: code, Username: txtgradumusername }, signal),
    sent: OTPEvent,
  });
  const { onChange, ...code } = form.field('code');

  async function resend(): Promise<void> {
    setNote('');
    await GETOTP(txtgradumusername);
    form.change({ code: '' });
    setNote('A new code is on its way. The old one no longer works.');
  }

  return (
    <dialog {...modal} className={styles.popup} aria-labelledby={titleId}>
      <h2 id={titleId}>Type your code</h2>
      <Form form={form} submit="Continue">
        <p>If {txtgradumusername} has an account, its code is in your inbox now.</p>
        <TextField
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
      {/* The last in the popup, which opens with the focus on its first control: the code. */}
      <button type="button" className={styles.close} onClick={onClose} aria-label="Close">
        <X aria-hidden="true" />
      </button>
    </dialog>
  );
}
