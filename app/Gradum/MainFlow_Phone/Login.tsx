import { useEffect } from 'react';
import type { AccountElsewhere } from '../../Gm_Profile_MCW/login/accountElsewhere';
import type { LoginSubmit } from '../../Gm_Profile_MCW/login/LoginCredentials';
import { LoginMainBlock } from '../../Gm_Profile_MCW/login/LoginMainBlock';
import { onAndroidBackKey } from '../../platform/backKey';
import { onKeyboard, showAccessoryBar } from '../../platform/keyboard';
import { showMessageLeftAtSignIn } from '../../runtime/screens/feedback';
import { tracked } from '../FireBaseEventLog';
import { leave, openScreen, openSocialSignIn, replaceScreen } from '../screens';

const back = () => leave('Login');

const loginSubmit: LoginSubmit = (IsFirstLogin, Password, username) =>
  IsFirstLogin ? replaceScreen('CreateNewPassword', { username, Password, isFirstLogin: true }) : replaceScreen('Home');

const openForgotPassword = tracked('click_loginforgotpassword_event', (Account: string) => openScreen('ForgotPassword', { Account }));
const openRegistration = tracked('click_loginsignup_event', () => replaceScreen('Registration'));

export function Login(account: AccountElsewhere) {
  useEffect(showMessageLeftAtSignIn, []);
  useEffect(() => onAndroidBackKey(back), []);
  useEffect(() => onKeyboard({ willShow: showAccessoryBar, didHide() {} }), []);
  return (
    <LoginMainBlock
      account={account.Account ? account : undefined}
      LoginSubmit={loginSubmit}
      ForgotPassEvent={() => openForgotPassword(account.Account)}
      SignUpEvent={openRegistration}
      TicketEvent={openSocialSignIn}
      BackEvent={back}
    />
  );
}
