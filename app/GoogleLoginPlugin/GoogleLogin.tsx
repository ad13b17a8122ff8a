import type { Connector } from '../Gm_Social_LIB/connector';
import { chooseAccount } from '../platform/accountChooser';
import { isIos } from '../platform/device';

/** The logo: a ring in four colours, with a bar to the middle. */
const Mark = () => (
  <svg viewBox="0 0 24 24" aria-hidden="true" fill="none" strokeWidth="4.4">
    <path d="M18.3 5.7A8.9 8.9 0 0 0 4.3 7.5" stroke="#ea4335" />
    <path d="M4.3 7.5a8.9 8.9 0 0 0 0 9" stroke="#fbbc05" />
    <path d="M4.3 16.5a8.9 8.9 0 0 0 13.4 2.3" stroke="#34a853" />
    <path d="M17.7 18.8a8.9 8.9 0 0 0 3.2-6.8H12" stroke="#4285f4" />
  </svg>
);

/** Android phones know their owner's Google accounts. On iPhones, this login isn't offered. */
export const GoogleLogin: Connector = {
  Provider: 'Google',
  Mark,
  isOffered: () => !isIos(),
  choose: ({ clientId, nonce }) => chooseAccount({ google: { webClientId: clientId } }, { provider: 'google', options: { nonce } }),
};
