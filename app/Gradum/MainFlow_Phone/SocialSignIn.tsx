import { useEffect } from 'react';
import { isRegistrationLeft } from '../../Gm_Profile_MCW/login/leftRegistration';
import { SocialReturn } from '../../Gm_Profile_MCW/login/SocialReturn';
import { reportScreen } from '../../platform/analytics';
import { LayoutBlank } from '../Common/LayoutBlank';
import { replaceScreen } from '../screens';

/** To the form on which the login began. */
const back = () => replaceScreen(isRegistrationLeft() ? 'Registration' : 'Login');

export function SocialSignIn({ Ticket }: { Ticket: string }) {
  useEffect(() => void reportScreen('SocialSignInScreen'), []);

  return (
    <LayoutBlank BackEvent={back}>
      <SocialReturn Ticket={Ticket} Loggedin={(isMember) => replaceScreen(isMember ? 'Home' : 'Registration')} BackEvent={back} />
    </LayoutBlank>
  );
}
