import { ChangePassword as ChangePasswordBlock } from '../../Gm_Profile_MCW/Settings/ChangePassword';
import { showFeedback } from '../../runtime/screens/feedback';
import { ActionButton } from '../../ui/buttons/ActionButton';
import { Stack } from '../../ui/frames/Stack';
import { Layout } from '../Common/Layout';
import { logOut } from '../logOut';
import { leave } from '../screens';

async function passwordChanged(): Promise<void> {
  await leave('ChangePassword');
  showFeedback('success', 'Your new password is set.');
}

export const ChangePassword = () => (
  <Layout Title="Change password">
    <Stack>
      <ChangePasswordBlock changed={passwordChanged} />
      <ActionButton look="plain" onClick={logOut}>
        Log out
      </ActionButton>
    </Stack>
  </Layout>
);
