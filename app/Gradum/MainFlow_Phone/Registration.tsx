import { useEffect } from 'react';
import { RegistrationMainBlock } from '../../Gm_Profile_MCW/login/RegistrationMainBlock';
import { onKeyboard, showAccessoryBar } from '../../platform/keyboard';
import { LayoutBlank } from '../Common/LayoutBlank';
import { tracked } from '../FireBaseEventLog';
import { leave, replaceScreen } from '../screens';

const registered = tracked('click_registrationsubmit_event', (userID: string) => replaceScreen('RegistrationSuccess', { userID }));
const openLogin = tracked('click_Loginbutton_event', () => replaceScreen('Login'));

export function Registration() {
  useEffect(() => onKeyboard({ willShow: showAccessoryBar, didHide() {} }), []);
  return (
    <LayoutBlank>
      <RegistrationMainBlock Event={registered} LoginNaviEvent={openLogin} BackFromRegistration={() => leave('Registration')} />
    </LayoutBlank>
  );
}
