import { AppleSignIn } from '../../AppleSignIn_Lib/AppleSignIn';
import { FacebookLogin } from '../../FacebookLoginPlugin/FacebookLogin';
import { GetSocialProviders } from '../../Gm_Profile_MCS/serverActions';
import { logInWith } from '../../Gm_Profile_MCS/socialSignUp';
import type { Connector } from '../../Gm_Social_LIB/connector';
import { GoogleLogin } from '../../GoogleLoginPlugin/GoogleLogin';
import { oAuth2 } from '../../LinkedInOAuthMobile/oAuth2';
import { ask } from '../../runtime/calls/call';
import { type Question, useAnswer } from '../../runtime/questions/answer';
import type { Value } from '../../runtime/records/record';
import { busyState, useTap } from '../../ui/buttons/useTap';
import styles from './SocialMediaIcons.module.css';

const { outputs } = GetSocialProviders;
const providers: Question<Value<typeof outputs>> = { name: 'social providers', kind: outputs, ask: () => ask(GetSocialProviders) };

const connectors = [AppleSignIn, oAuth2, FacebookLogin, GoogleLogin];

interface SocialMediaIconsProps {
  /** Raised before the app opens a provider's page. */
  LeaveEvent?(): void;
  /** Raised if the phone could identify the account without the provider's page. The ticket logs its owner in. */
  TicketEvent(Ticket: string): Promise<void>;
}

/** Buttons to log in with a provider's account; nothing if none is set up. */
export function SocialMediaIcons(events: SocialMediaIconsProps) {
  const state = useAnswer(providers);
  const offered = connectors.filter(({ Provider, isOffered }) => state.is === 'ready' && state.answer.Providers.includes(Provider) && isOffered?.() !== false);
  if (!offered.length) return null;
  return (
    <>
      <p className={styles.or}>or continue with</p>
      <ul className={styles.providers}>
        {offered.map((connector) => (
          <li key={connector.Provider}>
            <ProviderButton connector={connector} {...events} />
          </li>
        ))}
      </ul>
    </>
  );
}

function ProviderButton({ connector, LeaveEvent, TicketEvent }: SocialMediaIconsProps & { connector: Connector }) {
  const { Provider, Mark } = connector;
  const { isBusy, tap } = useTap(async () => {
    LeaveEvent?.();
    const ticket = await logInWith(connector);
    if (ticket) await TicketEvent(ticket);
  });
  return (
    <button type="button" onClick={tap} aria-label={`Continue with ${Provider}`} {...busyState(isBusy)}>
      <Mark />
    </button>
  );
}
