import { useEffect } from 'react';
import { InviteFriends as InviteFriendsBlock } from '../../Gm_Profile_MCW/Settings/InviteFriends';
import { reportScreen } from '../../platform/analytics';
import { Layout } from '../Common/Layout';
import { MenuIcon } from '../Common/MenuIcon';
import { goBack } from '../screens';

const back = () => goBack('Home');

export function InviteFriends() {
  useEffect(() => void reportScreen('InviteFriendsScreen'), []);
  return (
    <Layout HeaderLeft={<MenuIcon MenuAction="back" BackEvent={back} />} Title="Invite friends" OnAndroidBack={back}>
      <InviteFriendsBlock />
    </Layout>
  );
}
