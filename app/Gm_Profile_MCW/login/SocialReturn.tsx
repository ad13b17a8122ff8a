import { useEffect } from 'react';
import { Spinner } from '../../ui/Spinner';
import { useEndOnLeave } from '../../ui/useEndOnLeave';
import styles from './SocialReturn.module.css';
import { signInWithProvider } from './signIn';

interface SocialReturnProps {
  Ticket: string;
  Loggedin(isMember: boolean): Promise<void>;
  LoginFailed(error: unknown): Promise<void>;
}

/** Stands there for the moment in which the server asks the provider who has come back. */
export function SocialReturn({ Ticket, Loggedin, LoginFailed }: SocialReturnProps) {
  const untilLeft = useEndOnLeave();

  useEffect(() => {
    const signal = untilLeft();
    signInWithProvider(Ticket, signal).then(Loggedin, (error) => (signal.aborted ? undefined : LoginFailed(error)));
  }, []);

  return (
    <main className={styles.page}>
      <Spinner />
      <h1>Logging you in</h1>
    </main>
  );
}
