import { useEffect } from 'react';
import { Chat as ChatList } from '../../Gm_Networking_MCW/Chat/Chat';
import { reportScreen } from '../../platform/analytics';
import { Layout } from '../Common/Layout';
import { MenuIcon } from '../Common/MenuIcon';
import { openConversation } from '../openConversation';
import { returnTo } from '../screens';

const back = () => returnTo('Home');

export function Chat({ ActiveTabValue }: { ActiveTabValue: string }) {
  useEffect(() => void reportScreen('ChatScreen'), []);
  return (
    <Layout HeaderLeft={<MenuIcon MenuAction="back" BackEvent={back} />} Title="Chats" OnAndroidBack={back}>
      <ChatList isMentorTab={ActiveTabValue.toLowerCase() === 'true'} ChatEvent={openConversation} />
    </Layout>
  );
}
