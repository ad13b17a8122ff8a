import { CreateFeed as Composer } from '../../Gm_Feeds_MCW/Feeds/CreateFeed';
import { Layout } from '../Common/Layout';
import { tracked } from '../FireBaseEventLog';
import { returnAfresh } from '../screens';

/** Opens the feed at the top, where the new post is. */
const showNewPost = tracked('click_createfeedbutton_event', () => returnAfresh('Feeds'));

export const CreateFeed = () => (
  <Layout Title="New post">
    <Composer CreatePostSuccessEvent={showNewPost} />
  </Layout>
);
