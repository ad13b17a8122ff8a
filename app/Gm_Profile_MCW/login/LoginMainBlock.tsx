import { BackHeader } from './BackHeader';
import { LegalLinks } from './LegalLinks';
import { LoginCredentials, type LoginSubmit } from './LoginCredentials';
import { SocialMediaIcons } from './SocialMediaIcons';
import styles from './signInPages.module.css';

interface LoginMainBlockProps {
  LoginSubmit: LoginSubmit;
  ForgotPassEvent(): void | Promise<void>;
  SignUpEvent(): void | Promise<void>;
  BackEvent(): void;
}

export function LoginMainBlock({ LoginSubmit, ForgotPassEvent, SignUpEvent, BackEvent }: LoginMainBlockProps) {
  return (
    <>
      <BackHeader BackEvent={BackEvent} />
      <main className={styles.page}>
        <div className={styles.greeting}>
          <h1>Welcome back</h1>
          <p>Your school friends will be glad to see you.</p>
        </div>
        <LoginCredentials ForgotPassEvent={ForgotPassEvent} LoginSubmit={LoginSubmit} />
        <SocialMediaIcons />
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
