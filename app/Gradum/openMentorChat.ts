import { type Mentorship, StartMentorChat } from '../Gm_Mentoring_MCS/mentoring';
import { fullName } from '../Gm_Networking_MCS/people';
import { FireBaseEventLog } from './FireBaseEventLog';
import { openScreen } from './screens';

/** Opens the conversation of a mentor and his mentee, which either of them can end. */
export async function openMentorChat(other: Mentorship): Promise<void> {
  const ChatID = await StartMentorChat(other.UserID);
  await FireBaseEventLog('click_mentorchat_event');
  await openScreen('ChatWithUser', {
    imgURL: other.IMAGEURL,
    Username: fullName(other),
    schoolname: other.SCHOOLNAME,
    ChatID,
    ToUserID: other.UserID,
    ChatClear: true,
    isEndChat: other.ISCONVENDED,
    IsMentor: true,
  });
}
