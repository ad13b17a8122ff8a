import { ForgotPassword as ForgotPasswordBlock } from '../../Gm_Profile_MCW/login/ForgotPassword';
import { Layout } from '../Common/Layout';
import { FireBaseEventLog, tracked } from '../FireBaseEventLog';
import { replaceScreen } from '../screens';

/** If the member came here to link a provider's account, it is linked once the new password is set. */
export const ForgotPassword = ({ Account }: { Account: string }) => (
  <Layout Title="Forgot password">
    <ForgotPasswordBlock
      ForgotSubmitEvent={() => FireBaseEventLog('click_forgotpasswordsubmit_event')}
      OTPEvent={tracked('click_OTPSubmit_event', (username) => replaceScreen('CreateNewPassword', { username, Account }))}
    />
  </Layout>
);
