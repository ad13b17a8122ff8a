import { StartMessage } from '../Gm_Chat_MCS/chats';
import { fullName, type Person } from '../Gm_Networking_MCS/people';
import { openScreen } from './screens';

type Correspondent = Pick<Person, 'UserID' | 'FName' | 'LName' | 'IMAGEBINARY' | 'SchoolName'>;

/** Opens the conversation with somebody from the networks. */
export async function openChatWith(other: Correspondent): Promise<void> {
  const ChatID = await StartMessage(other.UserID);
  await openScreen('ChatWithUser', {
    imgURL: other.IMAGEBINARY,
    Username: fullName(other),
    schoolname: other.SchoolName,
    ChatID,
    ToUserID: other.UserID,
    ChatClear: false,
    isEndChat: false,
  });
}
