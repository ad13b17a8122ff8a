import { CardDetail } from '../../Gm_Forum_MCW/CardDetail';
import { Filter } from '../../Gm_Forum_MCW/Filter';
import { NewPost } from '../../Gm_Forum_MCW/NewPost';
import { Stack } from '../../ui/frames/Stack';
import { Layout } from '../Common/Layout';
import { wayTo } from '../screens';

export const Forums = () => (
  <Layout Title="Forum">
    <Stack>
      <NewPost NewPostEvent={wayTo('CreateForum')} />
      <Filter />
      <CardDetail />
    </Stack>
  </Layout>
);
