import { useEffect } from 'react';
import { MemberProfileMainBlock } from '../../Gm_Networking_MCW/Networking/MemberProfileMainBlock';
import { reportScreen } from '../../platform/analytics';
import { refreshPagedLists } from '../../runtime/pagedList';
import { Layout } from '../Common/Layout';
import { MenuIcon } from '../Common/MenuIcon';
import { goBack } from '../screens';
import { useChatWith } from '../useChatWith';

const back = () => goBack('Network');

export function SearchDetails({ Response }: { Response: number }) {
  useEffect(() => void reportScreen('SearchGradumDetailsScreen'), []);
  return (
    <Layout HeaderLeft={<MenuIcon MenuAction="back" BackEvent={back} />} Title="Profile" OnPullToRefresh={refreshPagedLists} OnAndroidBack={back}>
      <MemberProfileMainBlock Response={Response} OpenChatMessageEvent={useChatWith('click_openmessage_event')} />
    </Layout>
  );
}
