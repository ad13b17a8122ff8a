import { useState } from 'react';
import type { Stranger } from '../../Gm_Profile_MCS/account';
import { type AccountElsewhere, accountOf } from '../../Gm_Profile_MCW/login/accountElsewhere';
import { forgetLeftRegistration, leaveRegistration, leftRegistration } from '../../Gm_Profile_MCW/login/leftRegistration';
import { SocialReturn } from '../../Gm_Profile_MCW/login/SocialReturn';
import { LayoutBlank } from '../Common/LayoutBlank';
import { replaceScreen } from '../screens';

export function SocialSignIn({ Ticket }: { Ticket: string }) {
  // The input left in the registration form. It must be read in the first render: in the phone's shell, the form closes after that and deletes it.
  const [typed] = useState(leftRegistration);

  function openRegistration(account?: AccountElsewhere): Promise<void> {
    if (typed) leaveRegistration(typed);
    return replaceScreen('Registration', account);
  }

  function goOn(stranger?: Stranger): Promise<void> {
    if (!stranger) return replaceScreen('Home');
    if (!stranger.IsAddressKnown) return openRegistration(accountOf(stranger));
    forgetLeftRegistration();
    return replaceScreen('Login', accountOf(stranger));
  }

  /** Back to the form where the login began. */
  const back = () => (typed ? openRegistration() : replaceScreen('Login'));

  return (
    <LayoutBlank BackEvent={back}>
      <SocialReturn Ticket={Ticket} Loggedin={goOn} BackEvent={back} />
    </LayoutBlank>
  );
}
