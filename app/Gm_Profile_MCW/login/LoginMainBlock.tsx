import type { AccountElsewhere } from './accountElsewhere';
import { BackHeader } from './BackHeader';
import { LegalLinks } from './LegalLinks';
import { LoginCredentials, type LoginSubmit } from './LoginCredentials';
import { SocialMediaIcons } from './SocialMediaIcons';
import styles from './signInPages.module.css';

interface LoginMainBlockProps {
  /** A provider's account that will sign its owner in, once they have proved who they are with their password. */
  account?: AccountElsewhere;
  LoginSubmit: LoginSubmit;
  ForgotPassEvent(): void | Promise<void>;
  SignUpEvent(): void | Promise<void>;
  TicketEvent(Ticket: string): Promise<void>;
  BackEvent(): void;
}

export function LoginMainBlock({ account, LoginSubmit, ForgotPassEvent, SignUpEvent, TicketEvent, BackEvent }: LoginMainBlockProps) {
  return (
    <>
      <BackHeader BackEvent={BackEvent} />
      <main className={styles.page}>
        <div className={styles.greeting}>
          <h1>Welcome back</h1>
          <p>
            {account
              ? `You already have an account. Log in with your password this time. From then on, you can use ${account.Provider}.`
              : 'Your school friends will be glad to see you.'}
          </p>
        </div>
        <LoginCredentials account={account} ForgotPassEvent={ForgotPassEvent} LoginSubmit={LoginSubmit} />
        <SocialMediaIcons TicketEvent={TicketEvent} />
        <p className={styles.otherWay}>
          New to Gradum?{' '}
          <button type="button" onClick={SignUpEvent}>
            Sign up
          </button>
        </p>
        <LegalLinks />
      </main>
    </>
  );
}
