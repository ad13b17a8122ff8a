import { useState } from 'react';
import { Mentorship_Landing } from '../../Gm_Mentoring_MCW/Mentoring/Mentorship_Landing';
import { MentorshipDetail } from '../../Gm_Mentoring_MCW/Mentoring/MentorshipDetail';
import { GuestAlert } from '../Common/GuestAlert';
import { Layout } from '../Common/Layout';

/** What guests read of mentoring: with `isShow` what it is, else that it is there. */
export function PreLoginMentor({ isShow }: { isShow: boolean }) {
  const [isShowRegisterAlert, setIsShowRegisterAlert] = useState(false);
  const showAlert = () => setIsShowRegisterAlert(true);

  return (
    <Layout Title="Mentoring">
      {isShow ? <MentorshipDetail Event={showAlert} /> : <Mentorship_Landing Event={showAlert} />}
      {isShowRegisterAlert && <GuestAlert onClose={() => setIsShowRegisterAlert(false)} />}
    </Layout>
  );
}
