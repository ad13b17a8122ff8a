import { useEffect } from 'react';
import { RecentConnection } from '../../Gm_Networking_MCW/Networking/RecentConnection';
import { YourNetwork } from '../../Gm_Networking_MCW/Networking/YourNetwork';
import { reportScreen } from '../../platform/analytics';
import { refreshShown } from '../../runtime/questions/refreshShown';
import { Stack } from '../../ui/Stack';
import { TabLayout } from '../Common/TabLayout';
import { FireBaseEventLog } from '../FireBaseEventLog';
import { openMember } from '../openMember';
import { openScreen } from '../screens';
import { useChatWith } from '../useChatWith';

export function Network() {
  useEffect(() => void reportScreen('NetworkScreen'), []);
  const openChat = useChatWith('click_chatwithRecentConnection_event');

  async function openNetwork(EventName: string, varActiveTab: number): Promise<void> {
    await FireBaseEventLog(EventName);
    await openScreen('NetworkType', { varActiveTab });
  }

  return (
    <TabLayout ActiveItem={2} Title="Network" OnPullToRefresh={refreshShown}>
      <Stack>
        <YourNetwork
          CloseNetworkEvent={() => openNetwork('click_closenetwork_event', 1)}
          SchoolNetworkEvent={() => openNetwork('click_schoolnetwork_event', 0)}
          WiderNetworkEvent={() => FireBaseEventLog('click_widernetwork_event').then(() => openScreen('WiderNetworks', { varActiveTab: 0 }))}
        />
        <RecentConnection
          RecentListEvent={openMember('click_recentconnectionCard_event')}
          OpenChatMessageEvent={
            openChat &&
            (({ UserID, Fname: FName, Lname: LName, IMGURL: IMAGEBINARY, SchoolName }) => openChat({ UserID, FName, LName, IMAGEBINARY, SchoolName }))
          }
        />
      </Stack>
    </TabLayout>
  );
}
