import { useEffect } from 'react';
import type { Stranger } from '../../Gm_Profile_MCS/account';
import { Spinner } from '../../ui/buttons/Spinner';
import { useEndOnLeave } from '../../ui/forms/useEndOnLeave';
import styles from './SocialReturn.module.css';
import { signInWithProvider } from './signIn';

interface SocialReturnProps {
  Ticket: string;
  /** If there is a `stranger`, their account isn't linked to a member, and nobody is signed in. */
  Loggedin(stranger?: Stranger): Promise<void>;
  BackEvent(): Promise<void>;
}

/** Shown while the server asks the provider who has come back from its page. */
export function SocialReturn({ Ticket, Loggedin, BackEvent }: SocialReturnProps) {
  const untilLeft = useEndOnLeave();

  useEffect(() => {
    void logIn(untilLeft());
  }, []);

  async function logIn(signal: AbortSignal): Promise<void> {
    try {
      await Loggedin(await signInWithProvider(Ticket, signal));
    } catch (error) {
      if (!signal.aborted) await BackEvent();
      throw error;
    }
  }

  return (
    <main className={styles.page}>
      <Spinner />
      <h1>Logging you in</h1>
    </main>
  );
}
