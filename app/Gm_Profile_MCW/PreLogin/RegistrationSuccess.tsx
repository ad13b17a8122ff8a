import { MailCheck } from 'lucide-react';
import { useState } from 'react';
import { NewsletterSubscribe } from '../../Gm_Profile_MCS/profile';
import { logError } from '../../runtime/log';
import { showFeedback } from '../../runtime/screens/feedback';
import { ActionButton } from '../../ui/buttons/ActionButton';
import { Checkbox } from '../../ui/forms/Checkbox';
import styles from './RegistrationSuccess.module.css';

interface RegistrationSuccessProps {
  /** The new member's id. */
  UserID: string;
  OkEvent(): void | Promise<void>;
}

export function RegistrationSuccess({ UserID, OkEvent }: RegistrationSuccessProps) {
  const [isNewLetter, setIsNewLetter] = useState(true);

  async function confirm(): Promise<void> {
    await subscribe();
    await OkEvent();
  }

  /** If this fails, the member goes on anyway: the home screen offers the newsletter again. */
  async function subscribe(): Promise<void> {
    try {
      await NewsletterSubscribe({ UserID: Number(UserID), IsSubscribed: isNewLetter });
    } catch (error) {
      logError('RegistrationSuccess', error);
      if (isNewLetter) showFeedback('info', "We couldn't sign you up for the newsletter. You can do that later.");
    }
  }

  return (
    <main className={styles.page}>
      <MailCheck className={styles.picture} size={72} strokeWidth={1.5} aria-hidden="true" />
      <h1>Welcome to Gradum</h1>
      <p>Your account is ready. We've e-mailed you a first password: log in with it, then choose your own.</p>
      <Checkbox isChecked={isNewLetter} onChange={setIsNewLetter}>
        Send me the newsletter
      </Checkbox>
      <ActionButton onClick={confirm}>OK</ActionButton>
    </main>
  );
}
