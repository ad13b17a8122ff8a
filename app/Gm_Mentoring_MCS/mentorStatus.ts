import { UserMentorStatusItem } from '../Gm_Mentoring_IS/mentoring';
import { keepAnswer, useKeptAnswer } from '../runtime/questions/keptAnswers';
import { GetUsersMentorStatus } from './mentoring';

const question = 'mentor status';

/** Whether the signed-in member is a mentor, or has asked to become one. */
export const useMentorStatus = () => useKeptAnswer(question, UserMentorStatusItem, GetUsersMentorStatus);

export async function keepAsApplicant(): Promise<void> {
  await keepAnswer(question, UserMentorStatusItem, async () => ({ ISPENDING: true }));
}
