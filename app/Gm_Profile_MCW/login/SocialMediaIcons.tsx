import { notYet, SignUPwithFB, SignUpwithGoogle } from '../../Gm_Profile_MCS/socialSignUp';
import { isIos } from '../../platform/device';
import { AppleMark, FacebookMark, GoogleMark, LinkedInMark } from './providerMarks';
import styles from './SocialMediaIcons.module.css';

export type Loggedin = (fname: string, lname: string, email: string, SocialID: string) => void | Promise<void>;

const providers = [
  { name: 'Apple', Mark: AppleMark, signIn: () => notYet('Apple') },
  { name: 'LinkedIn', Mark: LinkedInMark, signIn: () => notYet('LinkedIn') },
  { name: 'Facebook', Mark: FacebookMark, signIn: SignUPwithFB },
  { name: 'Google', Mark: GoogleMark, signIn: SignUpwithGoogle, isHidden: isIos },
];

/** The ways in by an account elsewhere. */
export function SocialMediaIcons({ Loggedin }: { Loggedin: Loggedin }) {
  async function chosen(signIn: () => ReturnType<typeof SignUPwithFB>): Promise<void> {
    const { fname, lname, email, SocialID } = await signIn();
    await Loggedin(fname, lname, email, SocialID);
  }

  return (
    <ul className={styles.providers}>
      {providers
        .filter(({ isHidden }) => !isHidden?.())
        .map(({ name, Mark, signIn }) => (
          <li key={name}>
            <button type="button" onClick={() => chosen(signIn)} aria-label={`Continue with ${name}`}>
              <Mark />
            </button>
          </li>
        ))}
    </ul>
  );
}
