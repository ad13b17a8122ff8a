import { RecentConnection } from '../../Gm_Networking_MCW/Networking/RecentConnection';
import { YourNetwork } from '../../Gm_Networking_MCW/Networking/YourNetwork';
import { Stack } from '../../ui/frames/Stack';
import { TabLayout } from '../Common/TabLayout';
import { tracked } from '../FireBaseEventLog';
import { openChatWith } from '../openChatWith';
import { openMember } from '../openMember';
import { wayTo } from '../screens';

const openSchoolNetwork = tracked('click_schoolnetwork_event', wayTo('NetworkType', { varActiveTab: 0 }));

export function Network() {
  return (
    <TabLayout Title="Network">
      <Stack>
        <YourNetwork
          CloseNetworkEvent={tracked('click_closenetwork_event', wayTo('NetworkType', { varActiveTab: 1 }))}
          SchoolNetworkEvent={openSchoolNetwork}
          WiderNetworkEvent={tracked('click_widernetwork_event', wayTo('WiderNetworks', { varActiveTab: 0 }))}
        />
        <RecentConnection
          SchoolNetworkEvent={openSchoolNetwork}
          RecentListEvent={tracked('click_recentconnectionCard_event', openMember)}
          OpenChatMessageEvent={({ UserID, Fname: FName, Lname: LName, IMGURL: IMAGEBINARY, SchoolName }) =>
            openChatWith({ UserID, FName, LName, IMAGEBINARY, SchoolName }, 'click_chatwithRecentConnection_event')
          }
        />
      </Stack>
    </TabLayout>
  );
}
