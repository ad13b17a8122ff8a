import { beginChat } from '../Gm_Chat_MCS/chatList';
import { StartMessage } from '../Gm_Chat_MCS/chats';
import type { Person } from '../Gm_Networking_MCS/people';
import { writesToNetwork } from '../Gm_Profile_MCS/age';
import { useMember } from '../Gm_Profile_MCS/member';
import { FireBaseEventLog } from './FireBaseEventLog';
import { openScreen } from './screens';

type Correspondent = Pick<Person, 'UserID' | 'FName' | 'LName' | 'IMAGEBINARY' | 'SchoolName'>;

/** Opens the conversation with somebody from the networks; none for members who write to their mentors only. */
export function useChatWith(EventName: string): ((other: Correspondent) => Promise<void>) | undefined {
  const member = useMember();
  if (!member || !writesToNetwork(member.DOB)) return undefined;
  return async ({ UserID, FName, LName, IMAGEBINARY: Column1, SchoolName: SCHOOLNAME }) => {
    const ChatID = await StartMessage(UserID);
    await beginChat({ ChatID, UserID, FName, LName, SCHOOLNAME, Column1 });
    await FireBaseEventLog(EventName);
    await openScreen('ChatWithUser', { ChatID });
  };
}
