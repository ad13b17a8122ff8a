import { CreateForum as CreateForumBlock } from '../../Gm_Forum_MCW/CreateForum';
import { Layout } from '../Common/Layout';
import { goBack } from '../screens';

const back = () => goBack('Forums');

export function CreateForum() {
  return (
    <Layout BackEvent={back} Title="New forum post">
      <CreateForumBlock />
    </Layout>
  );
}
