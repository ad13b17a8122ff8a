import { useEffect, useState } from 'react';
import { RegistrationAlert } from '../../Gm_Profile_MCW/PreLogin/RegistrationAlert';
import { SchoolDetailsMainBlock } from '../../Gm_Profile_MCW/PreLogin/SchoolDetailsMainBlock';
import { reportScreen } from '../../platform/analytics';
import { Layout } from '../Common/Layout';
import { FireBaseEventLog } from '../FireBaseEventLog';
import { openScreen, returnTo } from '../screens';

const leave = () => returnTo('PreLogin');

export function Schoolscreen({ SchoolName, SchoolID }: { SchoolName: string; SchoolID: number }) {
  const [isShowRegisterAlert, setIsShowRegisterAlert] = useState(false);
  useEffect(() => {
    void reportScreen('SchoolDetailScreen');
  }, []);

  async function login(): Promise<void> {
    await FireBaseEventLog('click_alertLoginNavi_event');
    await openScreen('Login');
  }

  async function signUp(): Promise<void> {
    await FireBaseEventLog('click_alertSignupNavi_event');
    await openScreen('Registration');
  }

  return (
    <Layout BackEvent={leave} Title={SchoolName || 'School'}>
      <SchoolDetailsMainBlock SchoolID={SchoolID} SchoolName={SchoolName} ShowAlertEvent={setIsShowRegisterAlert} />
      {isShowRegisterAlert && <RegistrationAlert LoginNaviEvent={login} SignUpEvent={signUp} ShowBottomBarEvent={() => setIsShowRegisterAlert(false)} />}
    </Layout>
  );
}
