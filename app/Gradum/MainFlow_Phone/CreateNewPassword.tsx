import { useEffect, useEffectEvent } from 'react';
import { CreateNewPassword as CreateNewPasswordBlock } from '../../Gm_Profile_MCW/login/CreateNewPassword';
import { passwordIsSet } from '../../Gm_Profile_MCW/login/newPassword';
import { showFeedback } from '../../runtime/screens/feedback';
import { Layout } from '../Common/Layout';
import { FireBaseEventLog, tracked } from '../FireBaseEventLog';
import { leave, replaceScreen } from '../screens';

interface CreateNewPasswordProps {
  username: string;
  Password: string;
  isFirstLogin: boolean;
  Account: string;
}

/** Android's back key doesn't leave the screen: the member would need another code to come back. */
const backKeyPressed = () => FireBaseEventLog('click_createnewpasswordCancel_event');

async function logInFirst(message: string): Promise<void> {
  showFeedback('info', message);
  await leave('CreateNewPassword');
}

const submitted = tracked('click_createnewpasswordsubmit_event', (IsSignedIn: boolean) => (IsSignedIn ? replaceScreen('Home') : logInFirst(passwordIsSet)));

export function CreateNewPassword({ username, Password, isFirstLogin, Account }: CreateNewPasswordProps) {
  // The password is kept only in memory, so it is gone after a reload.
  const isIncomplete = !username || (isFirstLogin && !Password);

  const opened = useEffectEvent(() => isIncomplete && logInFirst('Log in again to choose your new password.'));
  useEffect(() => void opened(), []);

  return (
    <Layout Title="New password" OnAndroidBack={backKeyPressed}>
      {!isIncomplete && <CreateNewPasswordBlock username={username} Password={Password} isFirstLogin={isFirstLogin} Account={Account} Submit={submitted} />}
    </Layout>
  );
}
