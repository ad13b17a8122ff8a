import { StartMessage } from '../Gm_Chat_MCS/chats';
import { writesToNetwork } from '../Gm_Profile_MCS/age';
import { LocalLoginDetails } from '../Gm_Profile_MCS/localTables';
import { useLocalRows } from '../runtime/queries';
import { FireBaseEventLog } from './FireBaseEventLog';
import { openScreen } from './screens';

interface Correspondent {
  UserID: number;
  name: string;
  picture: string;
  school: string;
}

/** Opens the conversation with somebody from the networks; none for members who write to their mentors only. */
export function useChatWith(EventName: string): ((other: Correspondent) => Promise<void>) | undefined {
  const member = useLocalRows(LocalLoginDetails)?.[0];
  if (!member || !writesToNetwork(member.DOB)) return undefined;
  return async ({ UserID, name, picture, school }) => {
    const ChatID = await StartMessage(UserID);
    await FireBaseEventLog(EventName);
    await openScreen('ChatWithUser', { imgURL: picture, Username: name, schoolname: school, ChatID, ToUserID: UserID, ChatClear: false, isEndChat: false });
  };
}
