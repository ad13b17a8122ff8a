import { useEffect, useState } from 'react';
import { PreLoginMainBlock } from '../../Gm_Profile_MCW/PreLogin/PreLoginMainBlock';
import { setUserProperty } from '../../platform/analytics';
import { BottomBar_Prelogin } from '../Common/BottomBar_Prelogin';
import { GuestAlert } from '../Common/GuestAlert';
import { Layout } from '../Common/Layout';
import { tracked } from '../FireBaseEventLog';
import { openScreen, wayTo } from '../screens';
import { TriggerOfflineDataSync } from '../sync';

const login = tracked('click_login_event', wayTo('Login'));
const signUp = tracked('click_signup_event', wayTo('Registration'));

/** The start page for guests. If they tap something that only members can use, it asks them to log in or sign up. */
export function PreLogin() {
  const [isShowRegisterAlert, setIsShowRegisterAlert] = useState(false);
  const showAlert = () => setIsShowRegisterAlert(true);
  useEffect(() => {
    void setUserProperty('language_preference', 'en_gb');
    // Fetches the news in advance, for the home screen after logging in.
    TriggerOfflineDataSync('News');
  }, []);

  return (
    <Layout Title="Welcome" IsHeaderOverContent Bottom={!isShowRegisterAlert && <BottomBar_Prelogin LoginEvent={login} SignUPEvent={signUp} />}>
      <PreLoginMainBlock
        SchoolOnclick={(SchoolID, SchoolName) => openScreen('Schoolscreen', { SchoolID, SchoolName })}
        PeopleConnectClick={showAlert}
        CareerEvent={wayTo('PreLoginCareer')}
        MentorEvent={wayTo('PreLoginMentor', { isShow: true })}
        ExploreEvent2={showAlert}
        TestOnBoard={wayTo('OnBoardingScreen')}
      />
      {isShowRegisterAlert && <GuestAlert login={login} signUp={signUp} onClose={() => setIsShowRegisterAlert(false)} />}
    </Layout>
  );
}
