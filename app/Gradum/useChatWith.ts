import { StartMessage } from '../Gm_Chat_MCS/chats';
import { fullName, type Person } from '../Gm_Networking_MCS/people';
import { writesToNetwork } from '../Gm_Profile_MCS/age';
import { useMember } from '../Gm_Profile_MCS/member';
import { FireBaseEventLog } from './FireBaseEventLog';
import { openScreen } from './screens';

type Correspondent = Pick<Person, 'UserID' | 'FName' | 'LName' | 'IMAGEBINARY' | 'SchoolName'>;

/** Opens the conversation with somebody from the networks; none for members who write to their mentors only. */
export function useChatWith(EventName: string): ((other: Correspondent) => Promise<void>) | undefined {
  const member = useMember();
  if (!member || !writesToNetwork(member.DOB)) return undefined;
  return async (other) => {
    const ChatID = await StartMessage(other.UserID);
    await FireBaseEventLog(EventName);
    await openScreen('ChatWithUser', {
      imgURL: other.IMAGEBINARY,
      Username: fullName(other),
      schoolname: other.SchoolName,
      ChatID,
      ToUserID: other.UserID,
      ChatClear: false,
      isEndChat: false,
    });
  };
}
