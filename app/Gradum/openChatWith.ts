import { beginChat } from '../Gm_Chat_MCS/chatList';
import { StartMessage } from '../Gm_Chat_MCS/chats';
import type { Person } from '../Gm_Networking_MCS/people';
import { thisVisit } from '../runtime/screens/navigation';
import { openScreen } from './screens';

type Correspondent = Pick<Person, 'UserID' | 'FName' | 'LName' | 'IMAGEBINARY' | 'SchoolName'>;

/** Opens the conversation with a member, and starts one if there is none. */
export async function openChatWith({ UserID, FName, LName, IMAGEBINARY: Column1, SchoolName: SCHOOLNAME }: Correspondent): Promise<void> {
  const isStillHere = thisVisit();
  const ChatID = await StartMessage(UserID);
  await beginChat({ ChatID, UserID, FName, LName, SCHOOLNAME, Column1 });
  if (isStillHere()) await openScreen('ChatWithUser', { ChatID });
}
