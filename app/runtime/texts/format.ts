const two = (value: number) => String(value).padStart(2, '0');

/** "yyyy-MM-dd", in the phone's own time. */
export function dateText(date: Date): string {
  return `${String(date.getFullYear()).padStart(4, '0')}-${two(date.getMonth() + 1)}-${two(date.getDate())}`;
}

/** "HH:mm:ss", on a 24-hour clock. */
function timeText(date: Date): string {
  return `${two(date.getHours())}:${two(date.getMinutes())}:${two(date.getSeconds())}`;
}

export function dateTimeText(date: Date): string {
  return `${dateText(date)} ${timeText(date)}`;
}

/** Reads a date, with or without a time of day; `undefined` for the empty text and for anything else. */
export function parseDateTime(text: string): Date | undefined {
  const parts = /^(\d{4})-(\d\d)-(\d\d)(?:[ T](\d\d):(\d\d):(\d\d))?/.exec(text);
  if (!parts) return undefined;
  const [year, month, day, hours, minutes, seconds] = parts.slice(1).map((part) => Number(part ?? 0)) as [number, number, number, number, number, number];
  return new Date(year, month - 1, day, hours, minutes, seconds);
}

/** The server's moments are in universal time. */
export const serverTimeText = (date: Date) => date.toISOString().slice(0, 19).replace('T', ' ');
export const parseServerTime = (text: string) => new Date(`${text.replace(' ', 'T')}Z`);

const wordsFor = (parts: Intl.DateTimeFormatOptions) => {
  // A formatter keeps the time zone in which it was made, while phones travel: this one gets the day alone.
  const formatter = new Intl.DateTimeFormat('en-GB', { ...parts, timeZone: 'UTC' });
  return (date: Date) => formatter.format(Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()));
};
const weekday = wordsFor({ weekday: 'long' });
const dayAndMonth = wordsFor({ day: 'numeric', month: 'long' });
const wholeDate = wordsFor({ day: 'numeric', month: 'long', year: 'numeric' });

/** A day as people say it: "Today", "Yesterday", "Monday", "14 March", "14 March 2024". */
export function dayInWords(date: Date, now = new Date()): string {
  const midnight = (day: Date) => new Date(day).setHours(0, 0, 0, 0);
  const daysAgo = Math.round((midnight(now) - midnight(date)) / 86_400_000);
  if (daysAgo <= 0) return 'Today';
  if (daysAgo === 1) return 'Yesterday';
  if (daysAgo < 7) return weekday(date);
  return (date.getFullYear() === now.getFullYear() ? dayAndMonth : wholeDate)(date);
}

/** How old a message is, as long as it is new: "5 min ago", "2 h ago"; later its day. */
export function timeAgo(date: Date, now = new Date()): string {
  const minutes = Math.floor((now.getTime() - date.getTime()) / 60_000);
  if (minutes < 1) return 'Just now';
  if (minutes < 60) return `${minutes} min ago`;
  return minutes < 24 * 60 ? `${Math.floor(minutes / 60)} h ago` : dayInWords(date, now);
}

/** "9:31 PM" or "21:31", as the phone's own clock has it; where it stands is the phone's place, unless another time zone is named. */
export function clockTime(date: Date, timeZone?: string): string {
  const { hourCycle } = new Intl.DateTimeFormat(undefined, { hour: 'numeric' }).resolvedOptions();
  return new Intl.DateTimeFormat('en-US', { timeStyle: 'short', hourCycle, timeZone }).format(date);
}

/** A date as people read it: "14 May 1998". */
export function readableDate(text: string): string {
  const date = parseDateTime(text);
  return date ? wholeDate(date) : '';
}

interface Years {
  StartYear: string;
  EndYear: string;
}

/** How long a course or a job has lasted: "2011 – 2019", or "since 2019" where it has no end year. */
export function yearsText({ StartYear, EndYear }: Years): string {
  if (!/^\d/.test(EndYear)) return StartYear && `since ${StartYear}`;
  return StartYear === EndYear ? EndYear : `${StartYear} – ${EndYear}`;
}

/** "class of 2016", in one line; nothing where the year is not known. */
export const classOf = (year: string | undefined) => year && `class\u00a0of\u00a0${year}`;

const withArticle = /^(United|British|US|Isle|Netherlands|Philippines|Maldives|Gambia|Bahamas|Comoros|Congo)\b|(Islands|Republic)$/;

/** As it stands in a sentence: "the United Kingdom", but "France". */
export const countryInWords = (country: string) => (withArticle.test(country) ? `the ${country}` : country);

/** The server says "-" for what a member hides or has not filled in. */
export const shown = (detail = '') => (detail === '-' ? '' : detail);

/** What there is to read of some details: "Navigator · Harbour School". No line begins with a dot. */
export const inOneLine = (...details: (string | undefined)[]) => details.map(shown).filter(Boolean).join('\u00a0· ');

/** "Grade 12 · class of 2016", under the name of the school. */
export const schoolYearsInWords = ({ ClassName, BatchName }: { ClassName: string; BatchName: string }) =>
  inOneLine(ClassName, classOf(BatchName)).replace(/^class/, 'Class');

/** "Marine Biology · 2016 – 2019", under the name of the university. */
export const courseInWords = (course: Years & { Specialization: string; QualificationName: string }) =>
  inOneLine(course.Specialization || course.QualificationName, yearsText(course));

/** The first characters of a text, without half a picture sign at their end. */
export const beginningOf = (text: string, length: number) => text.slice(0, length).replace(/[\ud800-\udbff]$/, '');

/** "MJ" for Mira Jansen, "MH" for Mia von Hohenberg: whole letters, whatever else stands in a name. */
export function initialsOf(name: string): string {
  const [first = '', ...others] = name.split(/\s+/).flatMap((word) => word.match(/\p{L}\p{M}*/u) ?? []);
  return `${first}${others.at(-1) ?? ''}`.toUpperCase();
}

/** There, numbers keep their first 0 for calls from abroad. */
const codesBeforeZero = ['+225', '+241', '+242'];

/** "+44 7700900123", which rings from anywhere; nothing where there is no number. */
export function phoneNumber(countryCode: string, number: string): string {
  if (!countryCode || !number) return number;
  return `${countryCode} ${codesBeforeZero.includes(countryCode) ? number : number.replace(/^0/, '')}`;
}

/** "www.pills.example", but not "Dr.Ana" or "J.R.R. Tolkien". */
export const hasWebAddress = (text: string) => /:\/\/|www\.|[^\s.]{2}\.(com|net|org)\b/i.test(text) || /[^\s.]{2}\.\p{Ll}{2}/u.test(text);
