import { useEffect, useState } from 'react';
import { PreLoginMainBlock } from '../../Gm_Profile_MCW/PreLogin/PreLoginMainBlock';
import { RegistrationAlert } from '../../Gm_Profile_MCW/PreLogin/RegistrationAlert';
import { reportScreen, setUserProperty } from '../../platform/analytics';
import { refreshShown } from '../../runtime/questions/refreshShown';
import { BottomBar_Prelogin } from '../Common/BottomBar_Prelogin';
import { Layout } from '../Common/Layout';
import { FireBaseEventLog } from '../FireBaseEventLog';
import { openScreen } from '../screens';
import { TriggerOfflineDataSync } from '../sync';

async function report(): Promise<void> {
  await reportScreen('PreLoginScreen');
  await setUserProperty('language_preference', 'en_gb');
}

async function login(): Promise<void> {
  await FireBaseEventLog('click_login_event');
  await openScreen('Login');
}

async function signUp(): Promise<void> {
  await FireBaseEventLog('click_signup_event');
  await openScreen('Registration');
}

/** What guests see. Whatever only members may do asks them in. */
export function PreLogin() {
  const [isShowRegisterAlert, setIsShowRegisterAlert] = useState(false);
  const showAlert = () => setIsShowRegisterAlert(true);
  const hideAlert = () => setIsShowRegisterAlert(false);
  useEffect(() => {
    void report();
    TriggerOfflineDataSync('News');
  }, []);

  return (
    <Layout
      Title="Welcome"
      IsHeaderOverContent
      Bottom={!isShowRegisterAlert && <BottomBar_Prelogin LoginEvent={login} SignUPEvent={signUp} />}
      OnPullToRefresh={refreshShown}
    >
      <PreLoginMainBlock
        SchoolOnclick={(SchoolID, SchoolName) => openScreen('Schoolscreen', { SchoolID, SchoolName })}
        PeopleConnectClick={showAlert}
        CareerEvent={() => openScreen('PreLoginCareer')}
        MentorEvent={() => openScreen('PreLoginMentor', { isShow: true })}
        ExploreEvent2={showAlert}
        TestOnBoard={() => openScreen('OnBoardingScreen')}
      />
      {isShowRegisterAlert && (
        <RegistrationAlert
          LoginNaviEvent={() => {
            hideAlert();
            return login();
          }}
          SignUpEvent={() => {
            hideAlert();
            return signUp();
          }}
          ShowBottomBarEvent={hideAlert}
        />
      )}
    </Layout>
  );
}
