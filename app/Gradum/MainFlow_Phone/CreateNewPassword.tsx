import { useEffect, useEffectEvent } from 'react';
import { CreateNewPassword as CreateNewPasswordBlock } from '../../Gm_Profile_MCW/login/CreateNewPassword';
import { reportScreen } from '../../platform/analytics';
import { showFeedback } from '../../runtime/screens/feedback';
import { Layout } from '../Common/Layout';
import { FireBaseEventLog } from '../FireBaseEventLog';
import { replaceScreen, returnTo } from '../screens';

interface CreateNewPasswordProps {
  username: string;
  Password: string;
  isFirstLogin: boolean;
}

const back = () => FireBaseEventLog('click_createnewpasswordCancel_event').then(() => returnTo('Login'));

export function CreateNewPassword({ username, Password, isFirstLogin }: CreateNewPasswordProps) {
  // The password is kept in memory only, which a reload empties.
  const isIncomplete = !username || (isFirstLogin && !Password);

  async function logInFirst(message: string): Promise<void> {
    showFeedback('info', message);
    await returnTo('Login');
  }

  const opened = useEffectEvent(async () => {
    await reportScreen('CreateNewPasswordScreen');
    if (isIncomplete) await logInFirst('Log in once more to choose your new password.');
  });
  useEffect(() => void opened(), []);

  async function submitted(IsSignedIn: boolean): Promise<void> {
    await FireBaseEventLog('click_createnewpasswordsubmit_event');
    if (IsSignedIn) await replaceScreen('Home');
    else await logInFirst('Your new password is set. Log in with it.');
  }

  return (
    <Layout BackEvent={back} Title="New password">
      {!isIncomplete && <CreateNewPasswordBlock username={username} Password={Password} isFirstLogin={isFirstLogin} Submit={submitted} />}
    </Layout>
  );
}
