import { Chat as ChatList } from '../../Gm_Networking_MCW/Chat/Chat';
import { Layout } from '../Common/Layout';
import { openConversation } from '../openConversation';
import { wayTo } from '../screens';
import { useMentoring } from '../useMentoring';

export function Chat({ ActiveTabValue }: { ActiveTabValue: string }) {
  const openMentors = useMentoring();
  return (
    <Layout Title="Chats">
      <ChatList
        isMentorTab={ActiveTabValue.toLowerCase() === 'true'}
        ChatEvent={openConversation}
        CloseNetworkEvent={wayTo('NetworkType', { varActiveTab: 1 })}
        MentorsEvent={openMentors}
      />
    </Layout>
  );
}
