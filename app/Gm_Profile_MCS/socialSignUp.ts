import { isInShell, leaveForPage } from '../platform/browser';
import { readDeviceInformation } from '../platform/device';
import { call } from './call';
import { BeginSocialLogin } from './serverActions';

/** Leads to the provider's page, which brings the member back to the screen `SocialSignIn`. */
export async function logInAt(Provider: string): Promise<void> {
  // The login can only end on the phone that it began on, which is known by its name.
  await readDeviceInformation();
  const { Address } = await call(BeginSocialLogin, { Provider, IsInShell: isInShell() });
  await leaveForPage(Address);
}
