import { FAQ as FAQBlock } from '../../Gm_Profile_MCW/Settings/FAQ';
import { Layout } from '../Common/Layout';

export const FAQ = () => (
  <Layout Title="FAQ">
    <FAQBlock />
  </Layout>
);
