import { useEffect, useState } from 'react';
import { PreLoginCareer as Teaser } from '../../Gm_Career_MCW/PreLoginCareer';
import { RegistrationAlert } from '../../Gm_Profile_MCW/PreLogin/RegistrationAlert';
import { reportScreen } from '../../platform/analytics';
import { Layout } from '../Common/Layout';
import { goBack, openScreen } from '../screens';

const back = () => goBack('PreLogin');

export function PreLoginCareer() {
  const [isShowRegisterAlert, setIsShowRegisterAlert] = useState(false);
  const hideAlert = () => setIsShowRegisterAlert(false);
  useEffect(() => void reportScreen('PreLoginCareerScreen'), []);

  function leaveFor(name: 'Login' | 'Registration'): Promise<void> {
    hideAlert();
    return openScreen(name);
  }

  return (
    <Layout BackEvent={back} Title="Careers">
      <Teaser PopUpEvent={() => setIsShowRegisterAlert(true)} />
      {isShowRegisterAlert && (
        <RegistrationAlert LoginNaviEvent={() => leaveFor('Login')} SignUpEvent={() => leaveFor('Registration')} ShowBottomBarEvent={hideAlert} />
      )}
    </Layout>
  );
}
