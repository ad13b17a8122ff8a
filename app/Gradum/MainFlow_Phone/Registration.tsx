import { useEffect } from 'react';
import type { AccountElsewhere } from '../../Gm_Profile_MCW/login/accountElsewhere';
import { RegistrationMainBlock } from '../../Gm_Profile_MCW/login/RegistrationMainBlock';
import { onKeyboard, showAccessoryBar } from '../../platform/keyboard';
import { LayoutBlank } from '../Common/LayoutBlank';
import { tracked } from '../FireBaseEventLog';
import { leave, openSocialSignIn, replaceScreen } from '../screens';

const registered = tracked('click_registrationsubmit_event', (userID: string) => replaceScreen('RegistrationSuccess', { userID }));
const openLogin = tracked('click_Loginbutton_event', (account?: AccountElsewhere) => replaceScreen('Login', account));

export function Registration(given: AccountElsewhere) {
  const account = given.Account ? given : undefined;
  useEffect(() => onKeyboard({ willShow: showAccessoryBar, didHide() {} }), []);
  return (
    <LayoutBlank>
      <RegistrationMainBlock
        isIntroduced={Boolean(given.Provider)}
        account={account}
        Event={registered}
        LoginNaviEvent={() => openLogin(account)}
        TicketEvent={openSocialSignIn}
        BackFromRegistration={() => leave('Registration')}
      />
    </LayoutBlank>
  );
}
