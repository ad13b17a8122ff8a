import { Feed_Networking } from '../../Gm_Feeds_MCW/Feeds/Feed_Networking';
import { MemberProfileMainBlock } from '../../Gm_Networking_MCW/Networking/MemberProfileMainBlock';
import { Stack } from '../../ui/frames/Stack';
import { Layout } from '../Common/Layout';
import { tracked } from '../FireBaseEventLog';
import { openChatWith } from '../openChatWith';
import { openMember } from '../openMember';
import { leave } from '../screens';

const openAuthor = tracked('click_memberdetail_event', openMember);

export const SearchDetails = ({ Response }: { Response: number }) => (
  <Layout Title="Profile">
    <Stack>
      <MemberProfileMainBlock
        Response={Response}
        OpenChatMessageEvent={(person) => openChatWith(person, 'click_openmessage_event')}
        UserBlockSuccessEvent={() => leave('SearchDetails')}
      >
        <Feed_Networking MemberID={Response} MemberEvent={openAuthor} />
      </MemberProfileMainBlock>
    </Stack>
  </Layout>
);
