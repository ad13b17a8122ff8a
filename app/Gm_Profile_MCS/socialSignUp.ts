import { run } from '../runtime/localDatabase';
import { call } from './call';
import { LocalLinkedInAuth } from './localTables';
import { GetlinkedinAuth } from './serverActions';

interface SocialProfile {
  fname: string;
  lname: string;
  email: string;
  SuccessFlag: boolean;
  ErrorMsg: string;
  imgURL: string;
  SocialID: string;
}

/** What a provider answers until the app is connected with it. */
export const notYet = (provider: string): SocialProfile => ({
  fname: '',
  lname: '',
  email: '',
  SuccessFlag: false,
  ErrorMsg: `${provider} is not available yet. Please use your e-mail address.`,
  imgURL: '',
  SocialID: '',
});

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
