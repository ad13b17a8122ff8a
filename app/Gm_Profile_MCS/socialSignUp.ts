import type { Connector } from '../Gm_Social_LIB/connector';
import { isInShell, leaveForPage } from '../platform/browser';
import { readDeviceInformation } from '../platform/device';
import { call } from '../runtime/calls/call';
import { BeginSocialLogin, EndSocialLogin } from './serverActions';

/**
 * Asks a provider whose account it is. Where the phone itself can tell, this gives the ticket for the
 * screen `SocialSignIn`; everywhere else the provider's page opens, which leads there.
 */
export async function logInWith({ Provider, choose }: Connector): Promise<string | undefined> {
  // The login can only end on the phone that it began on, which is known by its name.
  await readDeviceInformation();
  const { Address } = await call(BeginSocialLogin, { Provider, IsInShell: isInShell() });
  const asked = new URL(Address).searchParams;
  const account = await choose?.({ clientId: asked.get('client_id') ?? '', nonce: asked.get('nonce') ?? '' });
  if (account) return (await call(EndSocialLogin, { Visit: asked.get('state') ?? '', ...account })).Ticket;
  await leaveForPage(Address);
}
