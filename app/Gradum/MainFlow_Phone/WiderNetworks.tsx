import { WiderNetwork } from '../../Gm_Networking_MCW/Networking/WiderNetwork';
import { Layout } from '../Common/Layout';
import { tracked } from '../FireBaseEventLog';
import { openChatWith } from '../openChatWith';
import { openMember } from '../openMember';
import { wayTo } from '../screens';

export const WiderNetworks = ({ varActiveTab }: { varActiveTab: number }) => (
  <Layout Title="Wider network">
    <WiderNetwork
      varActiveTab={varActiveTab}
      MemberDetailsEvent={tracked('click_widernetworkMember_event', openMember)}
      OpenChatMessageEvent={(person) => openChatWith(person, 'click_openmessage_event')}
      InviteEvent={wayTo('InviteFriends')}
    />
  </Layout>
);
