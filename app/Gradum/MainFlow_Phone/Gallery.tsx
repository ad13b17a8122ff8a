import { Sports_Gallery } from '../../Gm_Gallery_MCW/Sports_Gallery';
import { Layout } from '../Common/Layout';

export const Gallery = () => (
  <Layout Title="Gallery">
    <Sports_Gallery />
  </Layout>
);
