import { useState } from 'react';
import { PreLoginCareer as Teaser } from '../../Gm_Career_MCW/PreLoginCareer';
import { RegistrationAlert } from '../../Gm_Profile_MCW/PreLogin/RegistrationAlert';
import { Layout } from '../Common/Layout';
import { openScreen } from '../screens';

export function PreLoginCareer() {
  const [isShowRegisterAlert, setIsShowRegisterAlert] = useState(false);
  const hideAlert = () => setIsShowRegisterAlert(false);

  function leaveFor(name: 'Login' | 'Registration'): Promise<void> {
    hideAlert();
    return openScreen(name);
  }

  return (
    <Layout Title="Careers">
      <Teaser PopUpEvent={() => setIsShowRegisterAlert(true)} />
      {isShowRegisterAlert && (
        <RegistrationAlert LoginNaviEvent={() => leaveFor('Login')} SignUpEvent={() => leaveFor('Registration')} ShowBottomBarEvent={hideAlert} />
      )}
    </Layout>
  );
}
