import { Chat as ChatList } from '../../Gm_Networking_MCW/Chat/Chat';
import { Layout } from '../Common/Layout';
import { openConversation } from '../openConversation';

export const Chat = ({ ActiveTabValue }: { ActiveTabValue: string }) => (
  <Layout Title="Chats">
    <ChatList isMentorTab={ActiveTabValue.toLowerCase() === 'true'} ChatEvent={openConversation} />
  </Layout>
);
