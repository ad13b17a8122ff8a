import { BlockedUserList } from '../../Gm_Profile_MCW/Profile/BlockedUserList';
import { Layout } from '../Common/Layout';

export const BlockList = () => (
  <Layout Title="Blocked members">
    <BlockedUserList />
  </Layout>
);
