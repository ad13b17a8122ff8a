import { useEffect } from 'react';
import { Chat as ChatList } from '../../Gm_Networking_MCW/Chat/Chat';
import { reportScreen } from '../../platform/analytics';
import { Layout } from '../Common/Layout';
import { openConversation } from '../openConversation';
import { returnTo } from '../screens';

const back = () => returnTo('Home');

export function Chat({ ActiveTabValue }: { ActiveTabValue: string }) {
  useEffect(() => void reportScreen('ChatScreen'), []);
  return (
    <Layout BackEvent={back} Title="Chats">
      <ChatList isMentorTab={ActiveTabValue.toLowerCase() === 'true'} ChatEvent={openConversation} />
    </Layout>
  );
}
