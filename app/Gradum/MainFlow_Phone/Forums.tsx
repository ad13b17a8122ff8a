import { CardDetail } from '../../Gm_Forum_MCW/CardDetail';
import { NewPost } from '../../Gm_Forum_MCW/NewPost';
import { Stack } from '../../ui/Stack';
import { Layout } from '../Common/Layout';
import { goBack, openScreen } from '../screens';

const back = () => goBack('Home');

export function Forums() {
  return (
    <Layout BackEvent={back} Title="Forum">
      <Stack>
        <NewPost NewPostEvent={() => openScreen('CreateForum')} />
        <CardDetail />
      </Stack>
    </Layout>
  );
}
