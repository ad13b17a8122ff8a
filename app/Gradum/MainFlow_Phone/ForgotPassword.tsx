import { useEffect } from 'react';
import { ForgotPassword as ForgotPasswordBlock } from '../../Gm_Profile_MCW/login/ForgotPassword';
import { reportScreen } from '../../platform/analytics';
import { Layout } from '../Common/Layout';
import { FireBaseEventLog } from '../FireBaseEventLog';
import { replaceScreen, returnTo } from '../screens';

const back = () => returnTo('Login');

export function ForgotPassword() {
  useEffect(() => void reportScreen('ForgotPasswordScreen'), []);

  async function codeAccepted(username: string): Promise<void> {
    await FireBaseEventLog('click_OTPSubmit_event');
    await replaceScreen('CreateNewPassword', { username });
  }

  return (
    <Layout BackEvent={back} Title="Forgot password">
      <ForgotPasswordBlock ForgotSubmitEvent={() => FireBaseEventLog('click_forgotpasswordsubmit_event')} OTPEvent={codeAccepted} />
    </Layout>
  );
}
