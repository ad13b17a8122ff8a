import { dateTimeText } from './format';

const clocks = new Map<string, Intl.DateTimeFormat>();

function clockOf(timeZone: string): Intl.DateTimeFormat {
  let clock = clocks.get(timeZone);
  if (!clock) {
    // Our records use the same format for dates and times as Sweden.
    clock = new Intl.DateTimeFormat('sv-SE', { timeZone, dateStyle: 'short', timeStyle: 'medium' });
    clocks.set(timeZone, clock);
  }
  return clock;
}

/** The local date and time in a time zone such as "Europe/London", as "yyyy-MM-dd HH:mm:ss". Without a zone, the phone's own is used. */
export function clockIn(timeZone: string, moment = new Date()): string {
  // Some browsers can't name the phone's time zone, so this doesn't ask for the name.
  return timeZone ? clockOf(timeZone).format(moment) : dateTimeText(moment);
}

/** The moment at which clocks in a time zone show that date and time. */
export function momentOf(clock: string, timeZone: string): Date {
  const asUniversal = (text: string) => Date.parse(`${text.replace(' ', 'T')}Z`);
  const wanted = asUniversal(clock);
  let moment = wanted;
  // Close to a change to or from summer time, the first pass may be an hour off.
  for (let time = 0; time < 2; time += 1) moment += wanted - asUniversal(clockIn(timeZone, new Date(moment)));
  return new Date(moment);
}
