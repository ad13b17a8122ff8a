const two = (value: number) => String(value).padStart(2, '0');

/** "yyyy-MM-dd", in local time. */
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

/** Parses a date, with or without a time; `undefined` for an empty or invalid text. */
export function parseDateTime(text: string): Date | undefined {
  const parts = /^(\d{4})-(\d\d)-(\d\d)(?:[ T](\d\d):(\d\d):(\d\d))?/.exec(text);
  if (!parts) return undefined;
  const [year, month, day, hours, minutes, seconds] = parts.slice(1).map((part) => Number(part ?? 0)) as [number, number, number, number, number, number];
  return new Date(year, month - 1, day, hours, minutes, seconds);
}

/** The server's times are in UTC. */
export const serverTimeText = (date: Date) => date.toISOString().slice(0, 19).replace('T', ' ');
export const parseServerTime = (text: string) => new Date(`${text.replace(' ', 'T')}Z`);

const wordsFor = (parts: Intl.DateTimeFormatOptions) => {
  // A formatter keeps the time zone in which it was created, but phones travel. So it always works in UTC, and gets only the date.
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

/** The age of a new message, "5 min ago" or "2 h ago"; for older ones, the day. */
export function timeAgo(date: Date, now = new Date()): string {
  const minutes = Math.floor((now.getTime() - date.getTime()) / 60_000);
  if (minutes < 1) return 'Just now';
  if (minutes < 60) return `${minutes} min ago`;
  return minutes < 24 * 60 ? `${Math.floor(minutes / 60)} h ago` : dayInWords(date, now);
}

/** "9:31 PM" or "21:31", depending on the phone's settings; in local time, unless another time zone is given. */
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

/** The years of a course or a job: "2011 – 2019", or "since 2019" without an end year. */
export function yearsText({ StartYear, EndYear }: Years): string {
  if (!/^\d/.test(EndYear)) return StartYear && `since ${StartYear}`;
  return StartYear === EndYear ? EndYear : `${StartYear} – ${EndYear}`;
}

/** "class of 2016", without line breaks; nothing if the year is unknown. */
export const classOf = (year: string | undefined) => year && `class\u00a0of\u00a0${year}`;

const withArticle = /^(United|British|US|Isle|Netherlands|Philippines|Maldives|Gambia|Bahamas|Comoros|Congo)\b|(Islands|Republic)$/;

/** The country's name as used in a sentence: "the United Kingdom", but "France". */
export const countryInWords = (country: string) => (withArticle.test(country) ? `the ${country}` : country);

/** The server sends "-" for a detail that a member hides or hasn't filled in. */
export const shown = (detail = '') => (detail === '-' ? '' : detail);

/** Joins details that aren't empty: "Navigator · Harbour School". No line starts with a dot. */
export const inOneLine = (...details: (string | undefined)[]) => details.map(shown).filter(Boolean).join('\u00a0· ');

/** "Grade 12 · class of 2016", under the name of the school. */
export const schoolYearsInWords = ({ ClassName, BatchName }: { ClassName: string; BatchName: string }) =>
  inOneLine(ClassName, classOf(BatchName)).replace(/^class/, 'Class');

/** "Marine Biology · 2016 – 2019", under the name of the university. */
export const courseInWords = (course: Years & { Specialization: string; QualificationName: string }) =>
  inOneLine(course.Specialization || course.QualificationName, yearsText(course));

/** The beginning of a text, without cutting an emoji in half. */
export const beginningOf = (text: string, length: number) => text.slice(0, length).replace(/[\ud800-\udbff]$/, '');

/** "MJ" for Mira Jansen, "MH" for Mia von Hohenberg: whole letters, whatever other characters the name contains. */
export function initialsOf(name: string): string {
  const [first = '', ...others] = name.split(/\s+/).flatMap((word) => word.match(/\p{L}\p{M}*/u) ?? []);
  return `${first}${others.at(-1) ?? ''}`.toUpperCase();
}

/** A typed or pasted number in plain digits. Arabic keyboards have digits of their own, and a number from the phone's contacts has invisible marks around it. */
export const plainNumber = (typed: string) =>
  typed
    .replace(/[\u0660-\u0669\u06f0-\u06f9]/g, (digit) => String(digit.charCodeAt(0) % 16))
    .replace(/\p{Cf}/gu, '')
    .replace(/\p{Pd}/gu, '-');

/** In these countries, numbers keep their leading 0 in calls from abroad. */
const codesBeforeZero = ['+225', '+241', '+242'];

/** "+44 7700900123", which works from any country; nothing if there is no number. */
export function phoneNumber(countryCode: string, number: string): string {
  if (!countryCode || !number) return number;
  return `${countryCode} ${codesBeforeZero.includes(countryCode) ? number : number.replace(/^0/, '')}`;
}

/** "www.pills.example" counts as a web address, but not "Dr.Ana" or "J.R.R. Tolkien". */
export const hasWebAddress = (text: string) => /:\/\/|www\.|[^\s.]{2}\.(com|net|org)\b/i.test(text) || /[^\s.]{2}\.\p{Ll}{2}/u.test(text);
