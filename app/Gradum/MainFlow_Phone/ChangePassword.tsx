import { useEffect } from 'react';
import { ChangePassword as ChangePasswordBlock } from '../../Gm_Profile_MCW/Settings/ChangePassword';
import { reportScreen } from '../../platform/analytics';
import { showFeedback } from '../../runtime/screens/feedback';
import { Layout } from '../Common/Layout';
import { returnTo } from '../screens';

const back = () => returnTo('Settings');

async function passwordChanged(): Promise<void> {
  await back();
  showFeedback('success', 'Your new password is set.');
}

export function ChangePassword() {
  useEffect(() => void reportScreen('ChangePasswordScreen'), []);
  return (
    <Layout BackEvent={back} Title="Change password">
      <ChangePasswordBlock changed={passwordChanged} />
    </Layout>
  );
}
