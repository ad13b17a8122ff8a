import { useEffect } from 'react';
import { WiderNetwork } from '../../Gm_Networking_MCW/Networking/WiderNetwork';
import { reportScreen } from '../../platform/analytics';
import { refreshShown } from '../../runtime/questions/refreshShown';
import { Layout } from '../Common/Layout';
import { openMember } from '../openMember';
import { returnTo } from '../screens';

const back = () => returnTo('Network');
const openProfile = openMember('click_widernetworkMember_event');

export function WiderNetworks({ varActiveTab }: { varActiveTab: number }) {
  useEffect(() => void reportScreen('WiderNetworkScreen'), []);
  return (
    <Layout BackEvent={back} Title="Wider network" OnPullToRefresh={refreshShown}>
      <WiderNetwork varActiveTab={varActiveTab} MemberDetailsEvent={openProfile} />
    </Layout>
  );
}
