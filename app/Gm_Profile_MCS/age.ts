import { dateText } from '../runtime/texts/format';

/** Whoever was born on this day is twenty today, as long as leap days don't count. */
export function twentyYearsAgo(): string {
  const today = new Date();
  return dateText(new Date(today.getFullYear(), today.getMonth(), today.getDate() - 20 * 365));
}

/** Younger members have mentors, older ones may be some. */
export const isOfMentorsAge = (DOB: string) => DOB.slice(0, 10) <= twentyYearsAgo();

/** Younger members write to nobody but their mentors. */
export const writesToNetwork = (DOB: string) => DOB.slice(0, 10) < twentyYearsAgo();
