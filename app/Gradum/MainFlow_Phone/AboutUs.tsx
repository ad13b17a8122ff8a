import { useEffect } from 'react';
import { Aboutus } from '../../Gm_Profile_MCW/Settings/Aboutus';
import { reportScreen } from '../../platform/analytics';
import { refreshShown } from '../../runtime/questions/refreshShown';
import { Layout } from '../Common/Layout';
import { goBack } from '../screens';
import { TriggerOfflineDataSync } from '../sync';

const back = () => goBack('PreLogin');

export function AboutUs() {
  useEffect(() => {
    void reportScreen('AboutUsScreen');
    TriggerOfflineDataSync('AboutUS');
  }, []);
  return (
    <Layout BackEvent={back} Title="About us" OnPullToRefresh={refreshShown}>
      <Aboutus />
    </Layout>
  );
}
