import { SocialLogin } from '../../Gm_Profile_MCS/account';
import { clientKind } from '../../Gm_Profile_MCS/clientKind';
import { BackHeader } from './BackHeader';
import { LegalLinks } from './LegalLinks';
import { LoginCredentials, type LoginSubmit } from './LoginCredentials';
import { type Loggedin, SocialMediaIcons } from './SocialMediaIcons';
import styles from './signInPages.module.css';

interface LoginMainBlockProps {
  LoginSubmit: LoginSubmit;
  ForgotPassEvent(): void | Promise<void>;
  SignUpEvent(): void | Promise<void>;
  BackEvent(): void;
  /** A message about the last try is out of date. */
  Event(): void;
}

export function LoginMainBlock({ LoginSubmit, ForgotPassEvent, SignUpEvent, BackEvent, Event }: LoginMainBlockProps) {
  const socialMediaIconsLoggedin: Loggedin = async (_fname, _lname, UserName, SuccessFlag, ErrorMsg, SocialID) => {
    if (!SuccessFlag) return LoginSubmit(false, ErrorMsg, false, '', '');
    const outcome = await SocialLogin({ UserName, Password: SocialID, Source: clientKind, IsTouchID: false, IsSocialLogin: true });
    await LoginSubmit(outcome.SuccessFlag, outcome.Message, outcome.IsChangePassword, '', UserName);
  };

  return (
    <>
      <BackHeader BackEvent={BackEvent} />
      <main className={styles.page}>
        <div className={styles.greeting}>
          <h1>Welcome back</h1>
          <p>Your school friends will be glad to see you.</p>
        </div>
        <LoginCredentials AlertCloseEvent={Event} ForgotPassEvent={ForgotPassEvent} LoginSubmit={LoginSubmit} />
        <p className={styles.or}>or continue with</p>
        <SocialMediaIcons Loggedin={socialMediaIconsLoggedin} />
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
