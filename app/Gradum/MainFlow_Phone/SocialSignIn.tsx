import { useEffect } from 'react';
import { SocialReturn } from '../../Gm_Profile_MCW/login/SocialReturn';
import { reportScreen } from '../../platform/analytics';
import { leaveMessageAtSignIn } from '../../runtime/feedback';
import { sentenceFor } from '../../runtime/sentences';
import { LayoutBlank } from '../Common/LayoutBlank';
import { replaceScreen } from '../screens';

export function SocialSignIn({ Ticket }: { Ticket: string }) {
  useEffect(() => void reportScreen('SocialSignInScreen'), []);

  async function backToLogin(error: unknown): Promise<void> {
    leaveMessageAtSignIn(sentenceFor(error));
    await replaceScreen('Login');
  }

  return (
    <LayoutBlank>
      <SocialReturn Ticket={Ticket} Loggedin={(isMember) => replaceScreen(isMember ? 'Home' : 'Registration')} LoginFailed={backToLogin} />
    </LayoutBlank>
  );
}
