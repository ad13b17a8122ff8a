import { useEffect } from 'react';
import { FeedMainBlock } from '../../Gm_Feeds_MCW/Feeds/FeedMainBlock';
import { reportScreen } from '../../platform/analytics';
import { refreshPagedLists } from '../../runtime/pagedList';
import { BottomBarNew } from '../Common/BottomBar';
import { Layout } from '../Common/Layout';
import { MenuIcon } from '../Common/MenuIcon';
import { RightHeaderIcon } from '../Common/RightHeaderIcon';
import { FireBaseEventLog } from '../FireBaseEventLog';
import { openMember } from '../openMember';
import { openScreen } from '../screens';

const openAuthor = openMember('click_memberdetail_event');
const NavigateToCreateFeed = () => FireBaseEventLog('click_createfeedbutton_event').then(() => openScreen('CreateFeed'));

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
      <FeedMainBlock CreatePostEvent={NavigateToCreateFeed} MemberEvent={openAuthor} />
    </Layout>
  );
}
