import { useState } from 'react';
import { Mentorship_Landing } from '../../Gm_Mentoring_MCW/Mentoring/Mentorship_Landing';
import { MentorshipDetail } from '../../Gm_Mentoring_MCW/Mentoring/MentorshipDetail';
import { RegistrationAlert } from '../../Gm_Profile_MCW/PreLogin/RegistrationAlert';
import { Layout } from '../Common/Layout';
import { openScreen } from '../screens';

/** What guests read of mentoring: with `isShow` what it is, else that it is there. */
export function PreLoginMentor({ isShow }: { isShow: boolean }) {
  const [isShowRegisterAlert, setIsShowRegisterAlert] = useState(false);
  const showAlert = () => setIsShowRegisterAlert(true);
  const hideAlert = () => setIsShowRegisterAlert(false);

  return (
    <Layout Title="Mentoring">
      {isShow ? <MentorshipDetail Event={showAlert} /> : <Mentorship_Landing Event={showAlert} />}
      {isShowRegisterAlert && (
        <RegistrationAlert
          LoginNaviEvent={() => {
            hideAlert();
            return openScreen('Login');
          }}
          SignUpEvent={() => {
            hideAlert();
            return openScreen('Registration');
          }}
          ShowBottomBarEvent={hideAlert}
        />
      )}
    </Layout>
  );
}
