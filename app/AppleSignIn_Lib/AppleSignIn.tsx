import type { Connector } from '../Gm_Social_LIB/connector';
import { chooseAccount } from '../platform/accountChooser';
import { isIos } from '../platform/device';

const Mark = () => (
  <svg viewBox="0 0 24 24" aria-hidden="true" fill="currentColor">
    <path d="M15.8 1.5c.2 2.2-1.7 4.4-4 4.4-.3-2.2 1.8-4.3 4-4.4Z" />
    <path d="M12 7.6c1.1 0 2.2-1 4-1 1.6 0 3.1.9 4 2.2-3.4 2-2.9 6.7.6 8.1-.9 2.4-2.7 5.3-4.7 5.3-1.4 0-2-.9-3.7-.9s-2.4.9-3.7.9C5.7 22.2 3 17.3 3 13.2c0-4 2.5-6.6 5.2-6.6 1.7 0 2.8 1 3.8 1Z" />
  </svg>
);

/** iPhones have their own sheet for it, confirmed by Face ID or Touch ID. Elsewhere, Apple's web page is used. */
export const AppleSignIn: Connector = {
  Provider: 'Apple',
  Mark,
  async choose({ clientId, nonce }) {
    if (!isIos()) return undefined;
    return chooseAccount({ apple: { clientId } }, { provider: 'apple', options: { nonce, scopes: ['name', 'email'] } });
  },
};
