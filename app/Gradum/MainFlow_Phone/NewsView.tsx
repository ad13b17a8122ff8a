import { NewsDetails } from '../../Gm_Profile_MCW/Home/NewsDetails';
import { Layout } from '../Common/Layout';

export const NewsView = ({ NewsID }: { NewsID: number }) => (
  <Layout Title="News">
    <NewsDetails NewsID={NewsID} />
  </Layout>
);
