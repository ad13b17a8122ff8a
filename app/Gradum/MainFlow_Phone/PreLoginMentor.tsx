import { useState } from 'react';
import { Mentorship_Landing } from '../../Gm_Mentoring_MCW/Mentoring/Mentorship_Landing';
import { MentorshipDetail } from '../../Gm_Mentoring_MCW/Mentoring/MentorshipDetail';
import { GuestAlert } from '../Common/GuestAlert';
import { Layout } from '../Common/Layout';

/** Tells guests about mentoring. With `isShow`, it explains how mentoring works; otherwise, it only shows a short invitation. */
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
