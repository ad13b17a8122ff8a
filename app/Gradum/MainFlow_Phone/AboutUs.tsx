import { Aboutus } from '../../Gm_Profile_MCW/Settings/Aboutus';
import { Layout } from '../Common/Layout';

export const AboutUs = () => (
  <Layout Title="About us">
    <Aboutus />
  </Layout>
);
