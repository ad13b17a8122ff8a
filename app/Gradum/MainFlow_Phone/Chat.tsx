import { useEffect } from 'react';
import type { Chat as Conversation } from '../../Gm_Chat_MCS/chats';
import { fullName } from '../../Gm_Networking_MCS/people';
import { Chat as ChatList } from '../../Gm_Networking_MCW/Chat/Chat';
import { reportScreen } from '../../platform/analytics';
import { Layout } from '../Common/Layout';
import { MenuIcon } from '../Common/MenuIcon';
import { FireBaseEventLog } from '../FireBaseEventLog';
import { openScreen, returnTo } from '../screens';

const back = () => returnTo('Home');

async function openConversation(chat: Conversation): Promise<void> {
  const { Column1: imgURL, SCHOOLNAME: schoolname, ChatID, UserID: ToUserID, IsConvEnded: isEndChat, IsMentor } = chat;
  await FireBaseEventLog('click_chatuser_event');
  await openScreen('ChatWithUser', { imgURL, Username: fullName(chat), schoolname, ChatID, ToUserID, ChatClear: IsMentor, isEndChat, IsMentor });
}

export function Chat({ ActiveTabValue }: { ActiveTabValue: string }) {
  useEffect(() => void reportScreen('ChatScreen'), []);
  return (
    <Layout HeaderLeft={<MenuIcon MenuAction="back" BackEvent={back} />} Title="Chats" OnAndroidBack={back}>
      <ChatList isMentorTab={ActiveTabValue.toLowerCase() === 'true'} ChatEvent={openConversation} />
    </Layout>
  );
}
