import { useEffect } from 'react';
import { RegistrationSuccess as RegistrationSuccessBlock } from '../../Gm_Profile_MCW/PreLogin/RegistrationSuccess';
import { reportScreen } from '../../platform/analytics';
import { FireBaseEventLog } from '../FireBaseEventLog';
import { returnTo } from '../screens';

export function RegistrationSuccess({ userID }: { userID: string }) {
  useEffect(() => void reportScreen('RegistrationSuccessScreen'), []);

  async function confirmed(): Promise<void> {
    await FireBaseEventLog('click_RegistrationOkButton_event');
    await returnTo('PreLogin');
  }

  return <RegistrationSuccessBlock UserID={userID} OkEvent={confirmed} />;
}
