import { useEffect } from 'react';
import { FeedMainBlock } from '../../Gm_Feeds_MCW/Feeds/FeedMainBlock';
import { reportScreen } from '../../platform/analytics';
import { refreshShown } from '../../runtime/questions/refreshShown';
import { TabLayout } from '../Common/TabLayout';
import { FireBaseEventLog } from '../FireBaseEventLog';
import { openMember } from '../openMember';
import { openScreen } from '../screens';

const openAuthor = openMember('click_memberdetail_event');
const NavigateToCreateFeed = () => FireBaseEventLog('click_createfeedbutton_event').then(() => openScreen('CreateFeed'));

export function Feeds() {
  useEffect(() => void reportScreen('FeedsScreen'), []);
  return (
    <TabLayout ActiveItem={3} Title="Feed" OnPullToRefresh={refreshShown}>
      <FeedMainBlock CreatePostEvent={NavigateToCreateFeed} MemberEvent={openAuthor} />
    </TabLayout>
  );
}
