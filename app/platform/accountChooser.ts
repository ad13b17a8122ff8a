import { Capacitor } from '@capacitor/core';
import type { InitializeOptions, LoginOptions } from '@capgo/capacitor-social-login';
import { isInShell } from './browser';

/** What the phone says about the account that its owner has chosen. Only the server can verify it. */
export interface ChosenAccount {
  /** Signed by the provider. Empty if the owner has cancelled. */
  Proof: string;
  /** Some providers give the name here, and only the first time. */
  FirstName: string;
  LastName: string;
}

/** Lets the phone's owner choose one of their accounts at a provider. Returns `undefined` if the phone can't do that, or isn't set up for it. */
export async function chooseAccount(app: InitializeOptions, login: LoginOptions): Promise<ChosenAccount | undefined> {
  if (!isInShell() || !Capacitor.isPluginAvailable('SocialLogin')) return undefined;
  try {
    // Loaded only on phones that need it: the plug-in's browser version is large.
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
