import { NetWork } from '../../Gm_Networking_MCW/Networking/NetWork';
import { Layout } from '../Common/Layout';
import { RightHeaderIcon } from '../Common/RightHeaderIcon';
import { tracked } from '../FireBaseEventLog';
import { openChatWith } from '../openChatWith';
import { openMember } from '../openMember';
import { wayTo } from '../screens';

const openProfile = tracked('click_memberdetail_event', openMember);

export const NetworkType = ({ varActiveTab }: { varActiveTab: number }) => (
  <Layout Title="My networks" HeaderRight={<RightHeaderIcon />}>
    <NetWork
      varActiveTab={varActiveTab}
      MemberDetailsEvent={openProfile}
      PendingListEvent={openMember}
      OpenChatMessageEvent={(person) => openChatWith(person, 'click_openmessage_event')}
      InviteEvent={wayTo('InviteFriends')}
    />
  </Layout>
);
