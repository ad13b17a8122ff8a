import { beginChat } from '../Gm_Chat_MCS/chatList';
import { type Mentorship, StartMentorChat } from '../Gm_Mentoring_MCS/mentoring';
import { thisVisit } from '../runtime/screens/navigation';
import { FireBaseEventLog } from './FireBaseEventLog';
import { openScreen } from './screens';

/** Opens the conversation of a mentor and a mentee. Either of them can end it. */
export async function openMentorChat(other: Mentorship): Promise<void> {
  const { UserID, FName, LName, SCHOOLNAME, IMAGEURL: Column1, MENTORID, ISCONVENDED: IsConvEnded } = other;
  const isStillHere = thisVisit();
  const ChatID = await StartMentorChat(UserID);
  await beginChat({ ChatID, UserID, FName, LName, SCHOOLNAME, Column1, MENTORID, IsConvEnded, IsMentor: true });
  await FireBaseEventLog('click_mentorchat_event');
  if (isStillHere()) await openScreen('ChatWithUser', { ChatID });
}
