import { X } from 'lucide-react';
import { useId, useState } from 'react';
import { GETOTP, ValidateOTP } from '../../Gm_Profile_MCS/account';
import { ActionButton } from '../../ui/ActionButton';
import { TextField } from '../../ui/Field';
import { Form } from '../../ui/Form';
import styles from './OTPBlock.module.css';

interface OTPBlockProps {
  /** Whose code it is. */
  txtgradumusername: string;
  /** The code was checked. */
  OTPEvent(SuccessFlag: boolean, msg: string): void | Promise<void>;
}

const codeLength = 4;

function open(popup: HTMLDialogElement | null): void {
  popup?.showModal();
  popup?.querySelector('input')?.focus();
}

/** Asks for the one-time password over the form that had it sent. Once closed, it does not come back. */
export function OTPBlock({ txtgradumusername, OTPEvent }: OTPBlockProps) {
  const titleId = useId();
  const [isOpen, setIsOpen] = useState(true);
  const [code, setCode] = useState('');
  const [fault, setFault] = useState('');
  const [note, setNote] = useState('');

  async function check(): Promise<void> {
    if (code.length < codeLength) return setFault('Type the four digits from our e-mail.');
    const { SuccessFlag, Message } = await ValidateOTP({ Otp: code, Username: txtgradumusername });
    await OTPEvent(SuccessFlag, Message);
  }

  async function resend(): Promise<void> {
    setFault('');
    setNote('');
    const { SuccessFlag, Message } = await GETOTP(txtgradumusername);
    setNote(SuccessFlag ? 'A new code is on its way. The old one no longer works.' : Message);
  }

  if (!isOpen) return null;
  return (
    <dialog ref={open} className={styles.popup} aria-labelledby={titleId} onCancel={() => setIsOpen(false)}>
      <div className={styles.header}>
        <h2 id={titleId}>Type your code</h2>
        <button type="button" className={styles.close} onClick={() => setIsOpen(false)} aria-label="Close">
          <X aria-hidden="true" />
        </button>
      </div>
      <Form submit="Continue" onSubmit={check}>
        <p>If {txtgradumusername} has an account, its code is in your inbox now.</p>
        <TextField
          label="Four-digit code"
          inputMode="numeric"
          autoComplete="one-time-code"
          value={code}
          error={fault}
          onChange={(value) => {
            setCode(value.replace(/\D/g, '').slice(0, codeLength));
            setFault('');
          }}
        />
      </Form>
      <div className={styles.resend}>
        <output>{note}</output>
        <ActionButton look="plain" onClick={resend}>
          Send a new code
        </ActionButton>
      </div>
    </dialog>
  );
}
