import { CreateFeed as Composer } from '../../Gm_Feeds_MCW/Feeds/CreateFeed';
import { Layout } from '../Common/Layout';
import { tracked } from '../FireBaseEventLog';
import { returnTo } from '../screens';

/** The feed opens at its head, where the new post stands. */
const showNewPost = tracked('click_createfeedbutton_event', () => returnTo('Feeds'));

export const CreateFeed = () => (
  <Layout Title="New post">
    <Composer CreatePostSuccessEvent={showNewPost} />
  </Layout>
);
