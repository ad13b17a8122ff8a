import { beforeEach, expect, test } from 'vitest';
import { EventSearch } from '../../app/Gm_Events_IS/events';
import { FindEvents, getAllEvents, RegisterEvent, Remove_SaveEvent, SaveEvent } from '../../app/Gm_Events_MCS/serverActions';
import { clockIn } from '../../app/runtime/texts/timeZones';
import { addEvent, cancelEvent, changeEvent, type Plan, planOf } from '../community/events';
import { all, run } from '../database';
import { Token as Authorization, addMember, callAs } from '../testServer';

const TimeZone = 'Pacific/Auckland';
const hours = (ahead: number, zone = TimeZone) => clockIn(zone, new Date(Date.now() + ahead * 3_600_000));
const plan: Plan = {
  Name: 'Picnic',
  About: 'Bring a blanket.',
  PictureID: 0,
  TimeZone,
  Start: hours(48),
  End: hours(50),
  RegisterUntil: '',
  Location: 'The meadow',
  Latitude: 0,
  Longitude: 0,
  Places: 0,
};
const add = (given: Partial<Plan>) => addEvent({ ...plan, ...given });

const [amara, ben] = [addMember(), addMember({ FName: 'Ben' })];
const source = 'Mobile';
const caller = { source, userid: String(amara), Authorization };
const listed = async (pgno = '0') => (await getAllEvents({ ...caller, pgno })).Response.Result.Data.EventList;
const found = async (search: object) =>
  (await FindEvents({ ...caller, pgno: '0', Search: { ...EventSearch.make(), ...search } })).Response.Result.Data.EventList.map(({ EventName }) => EventName);

async function register(EventID: number, UserID = amara): Promise<string> {
  callAs(UserID);
  const Request = { EventID, UserID, Name: 'Amara Osei', Email: 'amara@example.org', Mobileno: '' };
  const { SuccessFlag, ErrorMsg } = (await RegisterEvent({ Authorization, Request })).Response.Result;
  callAs(amara);
  return SuccessFlag === 'True' ? 'registered' : ErrorMsg;
}

beforeEach(() => {
  run`DELETE FROM Event`;
});

test('upcoming events are listed before past ones, each once and closest to today first, in any time zone', async () => {
  callAs(amara);
  const at = (ahead: number, zone: string, name: string) => add({ Name: name, TimeZone: zone, Start: hours(ahead, zone), End: hours(ahead + 1, zone) });
  for (let count = 1; count <= 14; count += 1) {
    at(-count * 24, 'America/Los_Angeles', `past ${count}`);
    at(count * 7, count % 2 ? 'Asia/Tokyo' : 'America/Los_Angeles', `coming ${count}`);
  }
  const begun = hours(-1);
  add({ Name: 'under way', Start: begun, End: hours(1) });
  const first = await listed();
  at(3, TimeZone, 'published in between');
  const names = [...first, ...(await listed('1'))].map(({ EventName }) => EventName);
  const numbered = (name: string) => Array.from({ length: 14 }, (_, index) => `${name} ${index + 1}`);
  expect(names).toEqual(['under way', ...numbered('coming'), ...numbered('past')]);
  expect(first[0]).toMatchObject({ StartTime: begun, TimeZone, CanEnroll: false });
});

test('every list and search shows whether a member has saved an event or registered for it', async () => {
  callAs(amara);
  const [picnic, concert] = [add({ Name: 'Picnic in São Paulo' }), add({ Name: 'Concert', Start: hours(-30), End: '' })];
  const Request = { EventID: concert, UserID: amara };
  for (const action of [SaveEvent, SaveEvent]) expect((await action({ Authorization, Request })).Response.Result.SuccessFlag).toBe('True');
  expect(await register(picnic)).toBe('registered');
  expect(await listed()).toMatchObject([
    { EVENTID: picnic, IsEnrolled: true, CanEnroll: false, EnrolledCount: 1, IsSaved: false },
    { EVENTID: concert, IsSaved: true, IsEnrolled: false, EndTime: '' },
  ]);
  expect(await found({ IsMine: true })).toEqual(['Picnic in São Paulo', 'Concert']);
  expect(await found({ IsSaved: true, IsUpcoming: true })).toEqual([]);
  expect(await found({ IsPast: true })).toEqual(['Concert']);
  expect(await found({ IsSaved: true, Name: 'cert' })).toEqual(['Concert']);
  await Remove_SaveEvent({ Authorization, Request });
  expect(await found({ IsMine: true })).toEqual(['Picnic in São Paulo']);
});

test('events are found by any part of their name, and without capitals, accents, apostrophes or hyphens', async () => {
  callAs(amara);
  add({ Name: 'Ham & eggs in São Paulo' });
  for (const Name of ['&', 'am & eg', 'GGS in', 'ão pau', 'sao ham']) expect(await found({ Name }), Name).toEqual(['Ham & eggs in São Paulo']);
  expect(await found({ Name: '"*' })).toEqual([]);
  const id = add({ Name: 'Women’s Smørrebrød-Night' });
  for (const Name of ['womens', "women's smor", 'SMORREBROD night', 'brød']) expect(await found({ Name }), Name).toHaveLength(1);
  changeEvent(id, { ...plan, Name: 'Soup' });
  expect(await found({ Name: 'night' })).toEqual([]);
  expect(await found({ Name: 'soup' })).toEqual(['Soup']);
});

test('a refused registration says why, and the last place can only be taken once', async () => {
  const small = add({ Places: 1 });
  expect(await register(small, ben)).toBe('registered');
  expect(await register(small)).toBe('This event is fully booked.');
  expect(await register(small, ben)).toBe("You're already registered for this event.");
  expect(await register(add({ RegisterUntil: hours(-1) }))).toBe('Registration for this event has closed.');
  expect(await register(add({ Start: hours(-1), End: hours(2) }))).toBe('Registration for this event has closed.');
  const cancelled = add({});
  cancelEvent(cancelled);
  expect(await register(cancelled)).toBe('This event has been cancelled.');
  expect(await register(9999)).toBe('This event is no longer available.');
});

test('registered members are notified of a new time or place and of a cancellation, and keep only the latest notification', async () => {
  const picnic = add({ Start: '2090-06-12 18:00:00', End: '2090-06-13 01:30:00' });
  await register(picnic);
  const notified = () => all`SELECT MemberID, Content FROM Notification WHERE Module = 'Event' AND ReferenceID = ${picnic}`;
  changeEvent(picnic, { ...planOf(picnic)!, About: 'Bring two blankets.', Places: 80 });
  expect(notified()).toEqual([]);
  changeEvent(picnic, { ...planOf(picnic)!, Location: 'The barn' });
  changeEvent(picnic, { ...planOf(picnic)!, Start: '2090-06-12 19:00:00' });
  expect(notified()).toEqual([{ MemberID: amara, Content: '“Picnic” has changed: Monday 12 June 2090, 7:00 PM – 1:30 AM Auckland time, The barn.' }]);
  cancelEvent(picnic);
  cancelEvent(picnic);
  changeEvent(picnic, { ...planOf(picnic)!, Location: 'The meadow' });
  expect(notified()).toEqual([{ MemberID: amara, Content: '“Picnic” has been cancelled.' }]);
});
