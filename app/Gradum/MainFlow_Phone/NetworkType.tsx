import { useEffect } from 'react';
import { NetWork } from '../../Gm_Networking_MCW/Networking/NetWork';
import { reportScreen } from '../../platform/analytics';
import { refreshShown } from '../../runtime/questions/refreshShown';
import { Layout } from '../Common/Layout';
import { RightHeaderIcon } from '../Common/RightHeaderIcon';
import { openMember } from '../openMember';
import { returnTo } from '../screens';
import { useChatWith } from '../useChatWith';

const back = () => returnTo('Network', 'Notification');
const openProfile = openMember('click_memberdetail_event');

export function NetworkType({ varActiveTab }: { varActiveTab: number }) {
  useEffect(() => void reportScreen('NetworkDashboardScreen'), []);
  return (
    <Layout BackEvent={back} Title="My networks" HeaderRight={<RightHeaderIcon />} OnPullToRefresh={refreshShown}>
      <NetWork varActiveTab={varActiveTab} MemberDetailsEvent={openProfile} OpenChatMessageEvent={useChatWith('click_openmessage_event')} />
    </Layout>
  );
}
