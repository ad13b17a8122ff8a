import type { EventListItem } from '../Gm_Events_IS/events';
import type { Value } from '../runtime/records/record';
import { clockTime } from '../runtime/texts/format';
import { clockIn, momentOf } from '../runtime/texts/timeZones';

type Event = Value<typeof EventListItem>;
type Times = Pick<Event, 'StartTime' | 'EndTime'>;

// Event times are read and written as if they were UTC, so that the phone's time zone doesn't shift them.
const timeZone = 'UTC';
const asDate = (clock: string) => new Date(`${clock.replace(' ', 'T')}Z`);
const days = new Intl.DateTimeFormat('en-GB', { weekday: 'long', day: 'numeric', month: 'long', year: 'numeric', timeZone });
const day = new Intl.DateTimeFormat('en-GB', { day: 'numeric', timeZone });
const month = new Intl.DateTimeFormat('en-GB', { month: 'long', timeZone });
const monthOfYear = new Intl.DateTimeFormat('en-GB', { month: 'long', year: 'numeric', timeZone });

/** An event that ends before 6 a.m. counts as ending the day before. */
const nightMilliseconds = 6 * 60 * 60 * 1000;

/** "Saturday 24 April 2027", or a range of days. */
export function daysOf({ StartTime, EndTime }: Times): string {
  const start = asDate(StartTime);
  const lastDay = EndTime ? new Date(asDate(EndTime).getTime() - nightMilliseconds) : start;
  // Browsers disagree about the comma after the weekday.
  return (lastDay > start ? days.formatRange(start, lastDay) : days.format(start)).replaceAll(',', '');
}

/** "6:30 PM – 9:45 PM", or only the start if there is no end. */
export function hoursOf({ StartTime, EndTime }: Times): string {
  return [StartTime, EndTime]
    .filter(Boolean)
    .map((clock) => clockTime(asDate(clock), timeZone))
    .join(' – ');
}

const inBothTimes = ({ StartTime, EndTime }: Times, write: (clock: string) => string) => [StartTime, EndTime].filter(Boolean).map(write).join(' - ');

/** "24-04-2027 - 25-04-2027". */
export const datesOf = (times: Times) => inBothTimes(times, (clock) => clock.slice(0, 10).split('-').reverse().join('-'));

const twelveHours = new Intl.DateTimeFormat('en-US', { hour: '2-digit', minute: '2-digit', hourCycle: 'h12', timeZone });

/** "06:30 AM - 09:45 PM". */
export const timesOf = (times: Times) => inBothTimes(times, (clock) => twelveHours.format(asDate(clock)).replace('\u202f', ' '));

/** The day and month on the tile over an event's picture. */
export const firstDayOf = ({ StartTime }: Times) => ({ day: day.format(asDate(StartTime)), month: month.format(asDate(StartTime)) });

/** "April 2027". */
export const monthOf = ({ StartTime }: Times) => monthOfYear.format(asDate(StartTime));

/** Cities that have been renamed, but not in the names of the time zones. */
const presentNames: Record<string, string> = { Calcutta: 'Kolkata', Katmandu: 'Kathmandu', Kiev: 'Kyiv', Rangoon: 'Yangon', Saigon: 'Ho Chi Minh City' };

/** "London time". */
export function zoneInWords(timeZone: string): string {
  const city = timeZone.split('/').at(-1)!.replaceAll('_', ' ');
  return `${presentNames[city] ?? city} time`;
}

/** "London time" if the member's own clock shows a different time when the event starts; otherwise empty. */
export function zoneNoteOf({ StartTime, TimeZone }: Event): string {
  const isOwnTime = clockIn('', momentOf(StartTime, TimeZone)) === StartTime;
  return isOwnTime ? '' : zoneInWords(TimeZone);
}

/** "6:30 PM London time". */
export const startOf = (event: Event) => [hoursOf({ ...event, EndTime: '' }), zoneNoteOf(event)].filter(Boolean).join(' ');

export function isOver({ StartTime, EndTime, TimeZone }: Event): boolean {
  return clockIn(TimeZone) > (EndTime || `${StartTime.slice(0, 10)} 24`);
}

export const isToCome = (event: Event) => !event.IsCancelled && !isOver(event);

/** Whether the member can register for the event, and if not, why. */
export type Standing = 'cancelled' | 'over' | 'registered' | 'full' | 'closed' | 'open';

export function standingOf(event: Event): Standing {
  if (event.IsCancelled) return 'cancelled';
  if (isOver(event)) return 'over';
  if (event.IsEnrolled) return 'registered';
  if (clockIn(event.TimeZone) > event.EnrollTill) return 'closed';
  if (event.IsFull) return 'full';
  return event.CanEnroll ? 'open' : 'closed';
}
