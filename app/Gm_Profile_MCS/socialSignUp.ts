import { run } from '../runtime/localDatabase';
import { Refused } from '../runtime/reply';
import { call } from './call';
import { LocalLinkedInAuth } from './localTables';
import { GetlinkedinAuth } from './serverActions';

interface SocialProfile {
  fname: string;
  lname: string;
  email: string;
  imgURL: string;
  SocialID: string;
}

/** For a provider with which the app is not connected. */
export async function notYet(provider: string): Promise<SocialProfile> {
  throw new Refused(`${provider} is not available yet. Please use your e-mail address.`);
}

export async function SignUPwithFB(): Promise<SocialProfile> {
  return notYet('Facebook');
}

export async function SignUpwithGoogle(): Promise<SocialProfile> {
  return notYet('Google');
}

/** The client's secret never comes to the phone. */
export async function SyncLinkedInAuth(): Promise<void> {
  const { Authorization_EndPoint, ClientID } = await call(GetlinkedinAuth);
  await run(LocalLinkedInAuth.replacement([{ Id: 0, Authorization_EndPoint, ClientID, ClientSecret: '' }]));
}
