import { ForgotPassword as ForgotPasswordBlock } from '../../Gm_Profile_MCW/login/ForgotPassword';
import { Layout } from '../Common/Layout';
import { FireBaseEventLog, tracked } from '../FireBaseEventLog';
import { replaceScreen } from '../screens';

export const ForgotPassword = () => (
  <Layout Title="Forgot password">
    <ForgotPasswordBlock
      ForgotSubmitEvent={() => FireBaseEventLog('click_forgotpasswordsubmit_event')}
      OTPEvent={tracked('click_OTPSubmit_event', (username) => replaceScreen('CreateNewPassword', { username }))}
    />
  </Layout>
);
