import { UserMentorStatusItem } from '../Gm_Mentoring_IS/mentoring';
import { GetUsersMentorStatus } from '../Gm_Mentoring_MCS/mentoring';
import { isOfMentorsAge } from '../Gm_Profile_MCS/age';
import { LocalLoginDetails } from '../Gm_Profile_MCS/localTables';
import { useKeptAnswer } from '../runtime/keptAnswers';
import { useLocalRows } from '../runtime/queries';
import { openScreen } from './screens';

/** The way to the mentoring screen that fits the member. */
export function useMentoring(): () => Promise<void> {
  const DOB = useLocalRows(LocalLoginDetails)?.[0]?.DOB ?? '';
  const status = useKeptAnswer('mentor status', UserMentorStatusItem, GetUsersMentorStatus);
  return async () => {
    if (!isOfMentorsAge(DOB)) return openScreen('MentorBelow19');
    const { ISMENTOR } = status.is === 'ready' ? status.answer : await GetUsersMentorStatus();
    await openScreen(ISMENTOR ? 'MentorAbove19' : 'MentorAbove19NotMentor');
  };
}
