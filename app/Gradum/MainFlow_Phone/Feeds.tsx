import { FeedMainBlock } from '../../Gm_Feeds_MCW/Feeds/FeedMainBlock';
import { TabLayout } from '../Common/TabLayout';
import { tracked } from '../FireBaseEventLog';
import { openMember } from '../openMember';
import { wayTo } from '../screens';

export const Feeds = () => (
  <TabLayout Title="Feed">
    <FeedMainBlock
      CreatePostEvent={tracked('click_createfeedbutton_event', wayTo('CreateFeed'))}
      MemberEvent={tracked('click_memberdetail_event', openMember)}
    />
  </TabLayout>
);
