import type { Chat } from '../Gm_Chat_MCS/chats';
import { fullName } from '../Gm_Networking_MCS/people';
import { FireBaseEventLog } from './FireBaseEventLog';
import { openScreen } from './screens';

export async function openConversation(chat: Chat): Promise<void> {
  const { Column1: imgURL, SCHOOLNAME: schoolname, ChatID, UserID: ToUserID, IsConvEnded: isEndChat, IsMentor } = chat;
  await FireBaseEventLog('click_chatuser_event');
  await openScreen('ChatWithUser', { imgURL, Username: fullName(chat), schoolname, ChatID, ToUserID, ChatClear: IsMentor, isEndChat, IsMentor });
}
