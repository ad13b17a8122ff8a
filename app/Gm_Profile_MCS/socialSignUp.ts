import type { Connector } from '../Gm_Social_LIB/connector';
import { isInShell, leaveForPage } from '../platform/browser';
import { readDeviceInformation } from '../platform/device';
import { call } from '../runtime/calls/call';
import { BeginSocialLogin, EndSocialLogin } from './serverActions';

/**
 * Starts a login with a provider. If the phone can identify the owner's account itself, returns the ticket for the screen
 * `SocialSignIn`. Otherwise opens the provider's page, which leads to that screen.
 */
export async function logInWith({ Provider, choose }: Connector): Promise<string | undefined> {
  // A login must end on the phone where it began. The server recognises the phone by its id, which is read here.
  await readDeviceInformation();
  const { Address } = await call(BeginSocialLogin, { Provider, IsInShell: isInShell() });
  const asked = new URL(Address).searchParams;
  const account = await choose?.({ clientId: asked.get('client_id') ?? '', nonce: asked.get('nonce') ?? '' });
  if (account) return (await call(EndSocialLogin, { Visit: asked.get('state') ?? '', ...account })).Ticket;
  await leaveForPage(Address);
}
