import { ForgotPassword as ForgotPasswordBlock } from '../../Gm_Profile_MCW/login/ForgotPassword';
import { Layout } from '../Common/Layout';
import { FireBaseEventLog, tracked } from '../FireBaseEventLog';
import { replaceScreen } from '../screens';

/** Whoever came here with an account elsewhere has it claimed by his new password. */
export const ForgotPassword = ({ Account }: { Account: string }) => (
  <Layout Title="Forgot password">
    <ForgotPasswordBlock
      ForgotSubmitEvent={() => FireBaseEventLog('click_forgotpasswordsubmit_event')}
      OTPEvent={tracked('click_OTPSubmit_event', (username) => replaceScreen('CreateNewPassword', { username, Account }))}
    />
  </Layout>
);
