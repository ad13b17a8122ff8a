import { useEffect } from 'react';
import { ReportedUserLIst } from '../../Gm_Profile_MCW/Profile/ReportedUserLIst';
import { reportScreen } from '../../platform/analytics';
import { refreshPagedLists } from '../../runtime/pagedList';
import { Layout } from '../Common/Layout';
import { MenuIcon } from '../Common/MenuIcon';
import { returnTo } from '../screens';

const back = () => returnTo('Settings');

export function ReportList() {
  useEffect(() => void reportScreen('ReportListScreen'), []);
  return (
    <Layout HeaderLeft={<MenuIcon MenuAction="back" BackEvent={back} />} Title="Reported members" OnPullToRefresh={refreshPagedLists} OnAndroidBack={back}>
      <ReportedUserLIst />
    </Layout>
  );
}
