import { useEffect } from 'react';
import { ReportedUserLIst } from '../../Gm_Profile_MCW/Profile/ReportedUserLIst';
import { reportScreen } from '../../platform/analytics';
import { refreshShown } from '../../runtime/questions/refreshShown';
import { Layout } from '../Common/Layout';
import { returnTo } from '../screens';

const back = () => returnTo('Settings');

export function ReportList() {
  useEffect(() => void reportScreen('ReportListScreen'), []);
  return (
    <Layout BackEvent={back} Title="Reported members" OnPullToRefresh={refreshShown}>
      <ReportedUserLIst />
    </Layout>
  );
}
