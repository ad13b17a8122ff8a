import { useEffect } from 'react';
import { Feed_Networking } from '../../Gm_Feeds_MCW/Feeds/Feed_Networking';
import { MemberProfileMainBlock } from '../../Gm_Networking_MCW/Networking/MemberProfileMainBlock';
import { reportScreen } from '../../platform/analytics';
import { refreshShown } from '../../runtime/questions/refreshShown';
import { Stack } from '../../ui/Stack';
import { Layout } from '../Common/Layout';
import { openMember } from '../openMember';
import { goBack } from '../screens';
import { useChatWith } from '../useChatWith';

const back = () => goBack('Network');
const openAuthor = openMember('click_memberdetail_event');

export function SearchDetails({ Response }: { Response: number }) {
  useEffect(() => void reportScreen('SearchGradumDetailsScreen'), []);
  return (
    <Layout BackEvent={back} Title="Profile" OnPullToRefresh={refreshShown}>
      <Stack>
        <MemberProfileMainBlock Response={Response} OpenChatMessageEvent={useChatWith('click_openmessage_event')} />
        <Feed_Networking MemberID={Response} MemberEvent={openAuthor} />
      </Stack>
    </Layout>
  );
}
