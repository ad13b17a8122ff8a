import type { FunctionComponent } from 'react';
import { ask } from '../../Gm_Profile_MCS/call';
import { GetSocialProviders } from '../../Gm_Profile_MCS/serverActions';
import { logInAt } from '../../Gm_Profile_MCS/socialSignUp';
import { isIos } from '../../platform/device';
import { type Question, useAnswer } from '../../runtime/questions/answer';
import type { Value } from '../../runtime/records/record';
import { busyState, useTap } from '../../ui/useTap';
import { AppleMark, FacebookMark, GoogleMark, LinkedInMark } from './providerMarks';
import styles from './SocialMediaIcons.module.css';

const { outputs } = GetSocialProviders;
const providers: Question<Value<typeof outputs>> = { name: 'social providers', kind: outputs, ask: () => ask(GetSocialProviders) };

const marks: Record<string, FunctionComponent> = { Apple: AppleMark, LinkedIn: LinkedInMark, Facebook: FacebookMark, Google: GoogleMark };

interface SocialMediaIconsProps {
  /** Somebody is about to go to a provider's page. */
  LeaveEvent?(): void;
}

/** The ways in by an account elsewhere. Nothing where the app has none. */
export function SocialMediaIcons({ LeaveEvent }: SocialMediaIconsProps) {
  const state = useAnswer(providers);
  const offered = state.is === 'ready' ? state.answer.Providers.filter((name) => !(name === 'Google' && isIos())) : [];
  if (!offered.length) return null;
  return (
    <>
      <p className={styles.or}>or continue with</p>
      <ul className={styles.providers}>
        {offered.map((name) => (
          <li key={name}>
            <ProviderButton name={name} LeaveEvent={LeaveEvent} />
          </li>
        ))}
      </ul>
    </>
  );
}

function ProviderButton({ name, LeaveEvent }: SocialMediaIconsProps & { name: string }) {
  const { isBusy, tap } = useTap(() => {
    LeaveEvent?.();
    return logInAt(name);
  });
  const Mark = marks[name];
  return (
    <button type="button" onClick={tap} aria-label={`Continue with ${name}`} {...busyState(isBusy)}>
      {Mark ? <Mark /> : name}
    </button>
  );
}
