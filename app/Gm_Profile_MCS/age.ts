import { dateText } from '../runtime/texts/format';

/** The date of birth of somebody who turns twenty today, ignoring leap days. */
export function twentyYearsAgo(): string {
  const today = new Date();
  return dateText(new Date(today.getFullYear(), today.getMonth(), today.getDate() - 20 * 365));
}

/** Members under twenty have mentors; older ones can be mentors. */
export const isOldEnoughToMentor = (DOB: string) => DOB.slice(0, 10) <= twentyYearsAgo();

/** Members under twenty can write only to their mentors. */
export const canWriteToNetwork = (DOB: string) => DOB.slice(0, 10) < twentyYearsAgo();
