import { WiderNetwork } from '../../Gm_Networking_MCW/Networking/WiderNetwork';
import { Layout } from '../Common/Layout';
import { tracked } from '../FireBaseEventLog';
import { openMember } from '../openMember';

export const WiderNetworks = ({ varActiveTab }: { varActiveTab: number }) => (
  <Layout Title="Wider network">
    <WiderNetwork varActiveTab={varActiveTab} MemberDetailsEvent={tracked('click_widernetworkMember_event', openMember)} />
  </Layout>
);
