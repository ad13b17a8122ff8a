import { useEffect } from 'react';
import { BlockedUserList } from '../../Gm_Profile_MCW/Profile/BlockedUserList';
import { reportScreen } from '../../platform/analytics';
import { refreshPagedLists } from '../../runtime/pagedList';
import { Layout } from '../Common/Layout';
import { MenuIcon } from '../Common/MenuIcon';
import { returnTo } from '../screens';

const back = () => returnTo('Settings');

export function BlockList() {
  useEffect(() => void reportScreen('BlockListScreen'), []);
  return (
    <Layout HeaderLeft={<MenuIcon MenuAction="back" BackEvent={back} />} Title="Blocked members" OnPullToRefresh={refreshPagedLists} OnAndroidBack={back}>
      <BlockedUserList />
    </Layout>
  );
}
