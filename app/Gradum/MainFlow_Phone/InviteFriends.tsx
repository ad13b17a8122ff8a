import { InviteFriends as InviteFriendsBlock } from '../../Gm_Profile_MCW/Settings/InviteFriends';
import { Layout } from '../Common/Layout';

export const InviteFriends = () => (
  <Layout Title="Invite friends">
    <InviteFriendsBlock />
  </Layout>
);
