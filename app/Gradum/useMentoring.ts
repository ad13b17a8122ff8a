import { GetUsersMentorStatus, mentorStatus } from '../Gm_Mentoring_MCS/mentoring';
import { isOldEnoughToMentor } from '../Gm_Profile_MCS/age';
import { LocalLoginDetails } from '../Gm_Profile_MCS/localTables';
import { useAnswer } from '../runtime/questions/answer';
import { thisVisit } from '../runtime/screens/navigation';
import { openScreen } from './screens';

/**
 * Returns a function that opens the right mentoring screen for the member. `VarActivetabs` is the tab: 0 for all mentors, 1 for the
 * member's own mentors or mentees.
 */
export function useMentoring(VarActivetabs = 0, open = openScreen): () => Promise<void> {
  const status = useAnswer(mentorStatus);
  return async () => {
    const isStillHere = thisVisit();
    const { DOB } = await LocalLoginDetails.first();
    if (!isOldEnoughToMentor(DOB)) return open('MentorBelow19', { VarActivetabs });
    const { ISMENTOR } = status.is === 'ready' ? status.answer : await GetUsersMentorStatus();
    if (isStillHere()) await (ISMENTOR ? open('MentorAbove19', { VarActivetabs }) : open('MentorAbove19NotMentor'));
  };
}
