import { X } from 'lucide-react';
import { useId, useState } from 'react';
import { GETOTP, ValidateOTP } from '../../Gm_Profile_MCS/account';
import { ActionButton } from '../../ui/ActionButton';
import { TextField } from '../../ui/Field';
import { Form } from '../../ui/Form';
import { useModal } from '../../ui/useModal';
import styles from './OTPBlock.module.css';

interface OTPBlockProps {
  /** Whose code it is. */
  txtgradumusername: string;
  /** The code was checked. */
  OTPEvent(SuccessFlag: boolean, msg: string): void | Promise<void>;
  /** The code was changed, so a message about the last one is out of date. */
  AlertCloseEvent(): void;
}

const codeLength = 4;

/** Asks for the one-time password over the form that had it sent. Once closed, it does not come back. */
export function OTPBlock({ txtgradumusername, OTPEvent, AlertCloseEvent }: OTPBlockProps) {
  const titleId = useId();
  const modal = useModal(() => close());
  const [code, setCode] = useState('');
  const [fault, setFault] = useState('');
  const [note, setNote] = useState('');

  async function check(): Promise<void> {
    if (code.length < codeLength) return setFault('Type the four digits from our e-mail.');
    const { SuccessFlag, Message } = await ValidateOTP({ Otp: code, Username: txtgradumusername });
    await OTPEvent(SuccessFlag, Message);
  }

  async function resend(): Promise<void> {
    AlertCloseEvent();
    setFault('');
    setNote('');
    const { SuccessFlag, Message } = await GETOTP(txtgradumusername);
    setNote(SuccessFlag ? 'A new code is on its way. The old one no longer works.' : Message);
  }

  const close = () => modal.ref.current?.close();

  return (
    <dialog {...modal} className={styles.popup} aria-labelledby={titleId}>
      <h2 id={titleId}>Type your code</h2>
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
            AlertCloseEvent();
          }}
        />
      </Form>
      <div className={styles.resend}>
        <output>{note}</output>
        <ActionButton look="plain" onClick={resend}>
          Send a new code
        </ActionButton>
      </div>
      {/* The last in the popup, which opens with the focus on its first control: the code. */}
      <button type="button" className={styles.close} onClick={close} aria-label="Close">
        <X aria-hidden="true" />
      </button>
    </dialog>
  );
}
