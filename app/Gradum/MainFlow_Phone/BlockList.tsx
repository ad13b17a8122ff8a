import { useEffect } from 'react';
import { BlockedUserList } from '../../Gm_Profile_MCW/Profile/BlockedUserList';
import { reportScreen } from '../../platform/analytics';
import { refreshShown } from '../../runtime/questions/refreshShown';
import { Layout } from '../Common/Layout';
import { returnTo } from '../screens';

const back = () => returnTo('Settings');

export function BlockList() {
  useEffect(() => void reportScreen('BlockListScreen'), []);
  return (
    <Layout BackEvent={back} Title="Blocked members" OnPullToRefresh={refreshShown}>
      <BlockedUserList />
    </Layout>
  );
}
