import { parseDateTime } from '../runtime/texts/format';

const day = 24 * 60 * 60 * 1000;

/** Twenty years without their leap days. */
const youth = 20 * 365;

/** Whole days since a birthday; endlessly many where none is known. */
function ageInDays(DOB: string): number {
  const born = parseDateTime(DOB.slice(0, 10));
  return born ? Math.round((new Date().setHours(0, 0, 0, 0) - born.getTime()) / day) : Number.POSITIVE_INFINITY;
}

/** Younger members have mentors, older ones may be some. */
export const isOfMentorsAge = (DOB: string) => ageInDays(DOB) >= youth;

/** Younger members write to nobody but their mentors. */
export const writesToNetwork = (DOB: string) => ageInDays(DOB) > youth;
