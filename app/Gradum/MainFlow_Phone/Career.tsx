import { Career as CareerBlock } from '../../Gm_Career_MCW/Career';
import { Layout } from '../Common/Layout';

export const Career = () => (
  <Layout Title="Careers">
    <CareerBlock />
  </Layout>
);
