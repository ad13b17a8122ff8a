import { feed } from '../../Gm_Feeds_MCS/posts';
import { CreateFeed as Composer } from '../../Gm_Feeds_MCW/Feeds/CreateFeed';
import { prepareList } from '../../runtime/questions/list';
import { showFeedback } from '../../runtime/screens/feedback';
import { thisVisit } from '../../runtime/screens/navigation';
import { Layout } from '../Common/Layout';
import { tracked } from '../FireBaseEventLog';
import { returnAfresh } from '../screens';

/** Opens the feed at the top, where the new post is. */
const showNewPost = tracked('click_createfeedbutton_event', async () => {
  const isStillHere = thisVisit();
  const isLoaded = await prepareList(feed);
  if (!isStillHere()) return;
  await returnAfresh('Feeds');
  // Members who miss their post would write it again.
  if (!isLoaded) showFeedback('success', 'Your post has been sent.');
});

export const CreateFeed = () => (
  <Layout Title="New post">
    <Composer CreatePostSuccessEvent={showNewPost} />
  </Layout>
);
