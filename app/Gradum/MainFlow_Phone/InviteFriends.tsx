import { useEffect } from 'react';
import { InviteFriends as InviteFriendsBlock } from '../../Gm_Profile_MCW/Settings/InviteFriends';
import { reportScreen } from '../../platform/analytics';
import { Layout } from '../Common/Layout';
import { goBack } from '../screens';

const back = () => goBack('Home');

export function InviteFriends() {
  useEffect(() => void reportScreen('InviteFriendsScreen'), []);
  return (
    <Layout BackEvent={back} Title="Invite friends">
      <InviteFriendsBlock />
    </Layout>
  );
}
