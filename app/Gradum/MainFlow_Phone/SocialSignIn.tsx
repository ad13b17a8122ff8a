import { useState } from 'react';
import { leaveRegistration, leftRegistration } from '../../Gm_Profile_MCW/login/leftRegistration';
import { SocialReturn } from '../../Gm_Profile_MCW/login/SocialReturn';
import { LayoutBlank } from '../Common/LayoutBlank';
import { replaceScreen } from '../screens';

export function SocialSignIn({ Ticket }: { Ticket: string }) {
  // In the phone's shell the form closes only now, and forgets it.
  const [typed] = useState(leftRegistration);

  function openRegistration(): Promise<void> {
    if (typed) leaveRegistration(typed);
    return replaceScreen('Registration');
  }

  /** To the form on which the login began. */
  const back = () => (typed ? openRegistration() : replaceScreen('Login'));

  return (
    <LayoutBlank BackEvent={back}>
      <SocialReturn Ticket={Ticket} Loggedin={(isMember) => (isMember ? replaceScreen('Home') : openRegistration())} BackEvent={back} />
    </LayoutBlank>
  );
}
