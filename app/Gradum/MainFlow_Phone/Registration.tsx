import { useEffect } from 'react';
import { RegistrationMainBlock } from '../../Gm_Profile_MCW/login/RegistrationMainBlock';
import { reportScreen } from '../../platform/analytics';
import { onKeyboard, showAccessoryBar } from '../../platform/keyboard';
import { LayoutBlank } from '../Common/LayoutBlank';
import { FireBaseEventLog } from '../FireBaseEventLog';
import { goBack, replaceScreen } from '../screens';

const back = () => goBack('PreLogin');

export function Registration() {
  useEffect(() => void reportScreen('SignUpScreen'), []);
  useEffect(() => onKeyboard({ willShow: showAccessoryBar, didHide() {} }), []);

  async function registered(userID: string): Promise<void> {
    await FireBaseEventLog('click_registrationsubmit_event');
    await replaceScreen('RegistrationSuccess', { userID });
  }

  async function openLogin(): Promise<void> {
    await FireBaseEventLog('click_Loginbutton_event');
    await replaceScreen('Login');
  }

  return (
    <LayoutBlank BackEvent={back}>
      <RegistrationMainBlock Event={registered} LoginNaviEvent={openLogin} BackFromRegistration={back} />
    </LayoutBlank>
  );
}
