import { afterEach, expect, test, vi } from 'vitest';
import { EventListItem } from '../Gm_Events_IS/events';
import { datesOf, daysOf, hoursOf, isOver, standingOf, timesOf, zoneNoteOf } from './eventTimes';

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllEnvs();
});

test.each([
  ['2027-04-24 14:30:00', '2027-04-24 17:00:00', 'Saturday 24 April 2027', '2:30 PM – 5:00 PM'],
  ['2027-04-24 06:30:00', '2027-04-25 09:45:00', 'Saturday 24 April – Sunday 25 April 2027', '6:30 AM – 9:45 AM'],
  // An event that ends after midnight still counts as one day, and so does one in the early morning.
  ['2027-04-24 20:00:00', '2027-04-25 02:00:00', 'Saturday 24 April 2027', '8:00 PM – 2:00 AM'],
  ['2027-04-24 04:00:00', '2027-04-24 05:30:00', 'Saturday 24 April 2027', '4:00 AM – 5:30 AM'],
  ['2027-04-24 12:00:00', '', 'Saturday 24 April 2027', '12:00 PM'],
])('from %s to %j is %s, %s', (StartTime, EndTime, days, hours) => {
  const times = { StartTime, EndTime };
  expect([daysOf(times), hoursOf(times)].map((text) => text.replaceAll('\u2009', ' '))).toEqual([days, hours]);
});

test.each([
  ['2027-04-24 14:30:00', '2027-04-24 17:00:00', '24-04-2027 - 24-04-2027', '02:30 PM - 05:00 PM'],
  ['2027-04-24 09:05:00', '2027-04-25 00:00:00', '24-04-2027 - 25-04-2027', '09:05 AM - 12:00 AM'],
  ['2027-04-24 12:00:00', '', '24-04-2027', '12:00 PM'],
])('the page of an event from %s to %j says %s, %s', (StartTime, EndTime, dates, times) => {
  expect([datesOf({ StartTime, EndTime }), timesOf({ StartTime, EndTime })]).toEqual([dates, times]);
});

test('the time zone is mentioned if it differs, even if the phone cannot name its own, and cities have their present names', () => {
  vi.stubEnv('TZ', '');
  const times = { ...EventListItem.make(), StartTime: '2027-04-24 14:30:00', TimeZone: 'Europe/Kiev' };
  expect(zoneNoteOf(times)).toBe('Kyiv time');
  expect(zoneNoteOf({ ...times, TimeZone: 'UTC' })).toBe('');
});

test('whether an event is open, closed or over depends on its own time zone', () => {
  const event = {
    ...EventListItem.make(),
    TimeZone: 'Asia/Tokyo',
    StartTime: '2027-04-24 19:00:00',
    EnrollTill: '2027-04-22 23:59:59',
    CanEnroll: true,
  };
  const at = (moment: string) => {
    vi.setSystemTime(moment);
    return standingOf(event);
  };
  expect(at('2027-04-22T14:59:00Z')).toBe('open');
  expect(at('2027-04-22T15:00:00Z')).toBe('closed');
  expect(at('2027-04-24T14:59:00Z')).toBe('closed');
  // Without an end time, the event is over at the end of its day.
  expect(at('2027-04-24T15:00:00Z')).toBe('over');
  expect(isOver({ ...event, EndTime: '2027-04-25 01:00:00' })).toBe(false);
});
