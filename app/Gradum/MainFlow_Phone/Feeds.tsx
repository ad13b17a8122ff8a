import { useEffect } from 'react';
import { FeedMainBlock } from '../../Gm_Feeds_MCW/Feeds/FeedMainBlock';
import { reportScreen } from '../../platform/analytics';
import { refreshPagedLists } from '../../runtime/pagedList';
import { BottomBarNew } from '../Common/BottomBar';
import { Layout } from '../Common/Layout';
import { MenuIcon } from '../Common/MenuIcon';
import { RightHeaderIcon } from '../Common/RightHeaderIcon';
import { openMember } from '../openMember';

const openAuthor = openMember('click_memberdetail_event');

export function Feeds() {
  useEffect(() => void reportScreen('FeedsScreen'), []);
  return (
    <Layout
      HeaderLeft={<MenuIcon MenuAction="menu" />}
      Title="Feed"
      HeaderRight={<RightHeaderIcon />}
      Bottom={<BottomBarNew ActiveItem={3} />}
      OnPullToRefresh={refreshPagedLists}
    >
      <FeedMainBlock MemberEvent={openAuthor} />
    </Layout>
  );
}
