import { CreateForum as CreateForumBlock } from '../../Gm_Forum_MCW/CreateForum';
import { Layout } from '../Common/Layout';
import { MenuIcon } from '../Common/MenuIcon';
import { goBack } from '../screens';

const back = () => goBack('Forums');

export function CreateForum() {
  return (
    <Layout HeaderLeft={<MenuIcon MenuAction="back" BackEvent={back} />} Title="New forum post" OnAndroidBack={back}>
      <CreateForumBlock />
    </Layout>
  );
}
