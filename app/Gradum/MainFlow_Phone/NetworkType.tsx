import { useEffect } from 'react';
import { fullName } from '../../Gm_Networking_MCS/people';
import { NetWork } from '../../Gm_Networking_MCW/Networking/NetWork';
import { reportScreen } from '../../platform/analytics';
import { refreshPagedLists } from '../../runtime/pagedList';
import { Layout } from '../Common/Layout';
import { MenuIcon } from '../Common/MenuIcon';
import { RightHeaderIcon } from '../Common/RightHeaderIcon';
import { returnTo } from '../screens';
import { useChatWith } from '../useChatWith';

const back = () => returnTo('Network');

export function NetworkType({ varActiveTab }: { varActiveTab: number }) {
  const openChat = useChatWith('click_openmessage_event');
  useEffect(() => void reportScreen('NetworkDashboardScreen'), []);
  return (
    <Layout
      HeaderLeft={<MenuIcon MenuAction="back" BackEvent={back} />}
      Title="My networks"
      HeaderRight={<RightHeaderIcon />}
      OnPullToRefresh={refreshPagedLists}
      OnAndroidBack={back}
    >
      <NetWork
        varActiveTab={varActiveTab}
        OpenChatMessageEvent={
          openChat && ((person) => openChat({ UserID: person.UserID, name: fullName(person), picture: person.IMAGEBINARY, school: person.SchoolName }))
        }
      />
    </Layout>
  );
}
