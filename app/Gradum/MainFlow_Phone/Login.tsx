import { useEffect } from 'react';
import type { LoginSubmit } from '../../Gm_Profile_MCW/login/LoginCredentials';
import { LoginMainBlock } from '../../Gm_Profile_MCW/login/LoginMainBlock';
import { reportScreen } from '../../platform/analytics';
import { onAndroidBackKey } from '../../platform/backKey';
import { onKeyboard, showAccessoryBar } from '../../platform/keyboard';
import { showMessageLeftAtSignIn } from '../../runtime/screens/feedback';
import { FireBaseEventLog } from '../FireBaseEventLog';
import { openScreen, replaceScreen, returnTo } from '../screens';

const back = () => returnTo('PreLogin');

export function Login() {
  useEffect(() => void reportScreen('LoginScreen'), []);
  useEffect(showMessageLeftAtSignIn, []);
  useEffect(() => onAndroidBackKey(back), []);
  useEffect(() => onKeyboard({ willShow: showAccessoryBar, didHide() {} }), []);

  const loginSubmit: LoginSubmit = async (IsFirstLogin, Password, username) => {
    if (IsFirstLogin) await replaceScreen('CreateNewPassword', { username, Password, isFirstLogin: true });
    else await replaceScreen('Home');
  };

  async function openForgotPassword(): Promise<void> {
    await FireBaseEventLog('click_loginforgotpassword_event');
    await openScreen('ForgotPassword');
  }

  async function openRegistration(): Promise<void> {
    await FireBaseEventLog('click_loginsignup_event');
    await replaceScreen('Registration');
  }

  return <LoginMainBlock LoginSubmit={loginSubmit} ForgotPassEvent={openForgotPassword} SignUpEvent={openRegistration} BackEvent={back} />;
}
