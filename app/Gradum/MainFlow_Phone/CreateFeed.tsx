import { feed } from '../../Gm_Feeds_MCS/posts';
import { CreateFeed as Composer } from '../../Gm_Feeds_MCW/Feeds/CreateFeed';
import { prepareList } from '../../runtime/questions/list';
import { thisVisit } from '../../runtime/screens/navigation';
import { Layout } from '../Common/Layout';
import { tracked } from '../FireBaseEventLog';
import { returnAfresh } from '../screens';

/** Opens the feed at the top, where the new post is. */
const showNewPost = tracked('click_createfeedbutton_event', async () => {
  const isStillHere = thisVisit();
  await prepareList(feed);
  if (isStillHere()) await returnAfresh('Feeds');
});

export const CreateFeed = () => (
  <Layout Title="New post">
    <Composer CreatePostSuccessEvent={showNewPost} />
  </Layout>
);
