import { useState } from 'react';
import { PreLoginCareer as Teaser } from '../../Gm_Career_MCW/PreLoginCareer';
import { GuestAlert } from '../Common/GuestAlert';
import { Layout } from '../Common/Layout';

export function PreLoginCareer() {
  const [isShowRegisterAlert, setIsShowRegisterAlert] = useState(false);
  return (
    <Layout Title="Careers">
      <Teaser PopUpEvent={() => setIsShowRegisterAlert(true)} />
      {isShowRegisterAlert && <GuestAlert onClose={() => setIsShowRegisterAlert(false)} />}
    </Layout>
  );
}
