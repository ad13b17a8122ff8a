import { Capacitor } from '@capacitor/core';
import type { InitializeOptions, LoginOptions } from '@capgo/capacitor-social-login';
import { isInShell } from './browser';

/** What the phone says about the account that its owner has chosen. Only a server can tell whether it is true. */
export interface ChosenAccount {
  /** Signed by the provider. Empty where the owner has chosen none. */
  Proof: string;
  /** Some providers tell the name here, and only the first time. */
  FirstName: string;
  LastName: string;
}

/** Lets the phone's owner choose one of his accounts there. Gives nothing where the phone cannot ask, or is not set up for it. */
export async function chooseAccount(app: InitializeOptions, login: LoginOptions): Promise<ChosenAccount | undefined> {
  if (!isInShell() || !Capacitor.isPluginAvailable('SocialLogin')) return undefined;
  try {
    // Its forms for browsers are large, and come only where its phone's part is.
    const { SocialLogin } = await import('@capgo/capacitor-social-login');
    await SocialLogin.initialize(app);
    const { result } = await SocialLogin.login(login);
    if (!('idToken' in result && result.idToken)) return undefined;
    const { givenName, familyName } = { givenName: '', familyName: '', ...('profile' in result && result.profile) };
    return { Proof: result.idToken, FirstName: givenName ?? '', LastName: familyName ?? '' };
  } catch (error) {
    return (error as { code?: string }).code === 'USER_CANCELLED' ? { Proof: '', FirstName: '', LastName: '' } : undefined;
  }
}
