import { beginChat } from '../Gm_Chat_MCS/chatList';
import { StartMessage } from '../Gm_Chat_MCS/chats';
import type { Person } from '../Gm_Networking_MCS/people';
import { thisVisit } from '../runtime/screens/navigation';
import { FireBaseEventLog } from './FireBaseEventLog';
import { openScreen } from './screens';

type Correspondent = Pick<Person, 'UserID' | 'FName' | 'LName' | 'IMAGEBINARY' | 'SchoolName'>;

/** Opens the conversation with a member, and starts one if there is none. If `EventName` is given, it is logged once there is a conversation. */
export async function openChatWith({ UserID, FName, LName, IMAGEBINARY: Column1, SchoolName: SCHOOLNAME }: Correspondent, EventName = ''): Promise<void> {
  const isStillHere = thisVisit();
  const ChatID = await StartMessage(UserID);
  await beginChat({ ChatID, UserID, FName, LName, SCHOOLNAME, Column1 });
  if (EventName) await FireBaseEventLog(EventName);
  if (isStillHere()) await openScreen('ChatWithUser', { ChatID });
}
