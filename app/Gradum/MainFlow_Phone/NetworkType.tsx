import { NetWork } from '../../Gm_Networking_MCW/Networking/NetWork';
import { Layout } from '../Common/Layout';
import { RightHeaderIcon } from '../Common/RightHeaderIcon';
import { tracked } from '../FireBaseEventLog';
import { openMember } from '../openMember';
import { useChatWith } from '../useChatWith';

const openProfile = tracked('click_memberdetail_event', openMember);

export const NetworkType = ({ varActiveTab }: { varActiveTab: number }) => (
  <Layout Title="My networks" HeaderRight={<RightHeaderIcon />}>
    <NetWork varActiveTab={varActiveTab} MemberDetailsEvent={openProfile} OpenChatMessageEvent={useChatWith('click_openmessage_event')} />
  </Layout>
);
