import { useState } from 'react';
import { SchoolDetailsMainBlock } from '../../Gm_Profile_MCW/PreLogin/SchoolDetailsMainBlock';
import { GuestAlert } from '../Common/GuestAlert';
import { Layout } from '../Common/Layout';
import { tracked } from '../FireBaseEventLog';
import { wayTo } from '../screens';

const login = tracked('click_alertLoginNavi_event', wayTo('Login'));
const signUp = tracked('click_alertSignupNavi_event', wayTo('Registration'));

export function Schoolscreen({ SchoolName, SchoolID }: { SchoolName: string; SchoolID: number }) {
  const [isShowRegisterAlert, setIsShowRegisterAlert] = useState(false);
  return (
    <Layout Title={SchoolName || 'School'}>
      <SchoolDetailsMainBlock SchoolID={SchoolID} SchoolName={SchoolName} ShowAlertEvent={tracked('click_schoolmemberChat_event', setIsShowRegisterAlert)} />
      {isShowRegisterAlert && <GuestAlert login={login} signUp={signUp} onClose={() => setIsShowRegisterAlert(false)} />}
    </Layout>
  );
}
