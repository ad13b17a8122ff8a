import { CreateForum as CreateForumBlock } from '../../Gm_Forum_MCW/CreateForum';
import { Layout } from '../Common/Layout';

export const CreateForum = () => (
  <Layout Title="New forum post">
    <CreateForumBlock />
  </Layout>
);
