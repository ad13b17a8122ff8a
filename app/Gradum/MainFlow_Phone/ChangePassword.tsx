import { ChangePassword as ChangePasswordBlock } from '../../Gm_Profile_MCW/Settings/ChangePassword';
import { showFeedback } from '../../runtime/screens/feedback';
import { Layout } from '../Common/Layout';
import { leave } from '../screens';

async function passwordChanged(): Promise<void> {
  await leave('ChangePassword');
  showFeedback('success', 'Your new password is set.');
}

export const ChangePassword = () => (
  <Layout Title="Change password">
    <ChangePasswordBlock changed={passwordChanged} />
  </Layout>
);
