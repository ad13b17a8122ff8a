import { ReportedUserLIst } from '../../Gm_Profile_MCW/Profile/ReportedUserLIst';
import { Layout } from '../Common/Layout';

export const ReportList = () => (
  <Layout Title="Reported members">
    <ReportedUserLIst />
  </Layout>
);
