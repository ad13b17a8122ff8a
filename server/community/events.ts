import type { EventListItem, EventSearch } from '../../app/Gm_Events_IS/events';
import { daysOf, hoursOf, zoneInWords } from '../../app/Gm_Events_MCS/eventTimes';
import { eventsPerPage } from '../../app/Gm_Events_MCS/serverActions';
import type { Given, Value } from '../../app/runtime/records/record';
import { parseServerTime, serverTimeText } from '../../app/runtime/texts/format';
import { isNameOf } from '../../app/runtime/texts/search';
import { clockIn, momentOf } from '../../app/runtime/texts/timeZones';
import type { Caller } from '../calls/caller';
import { demand } from '../calls/replies';
import { searchedPage } from '../calls/steadyPages';
import { all, inTransaction, many, one, run, type Sql, sql } from '../database';
import { notify } from './notifications';

/** An event as its organisers enter it. Times are "yyyy-MM-dd HH:mm:ss", in the event's own time zone. */
export interface Plan {
  Name: string;
  About: string;
  PictureID: number;
  TimeZone: string;
  Start: string;
  /** Empty if there is no fixed end. */
  End: string;
  /** Empty if registration is open until the event starts. */
  RegisterUntil: string;
  Location: string;
  Latitude: number;
  Longitude: number;
  /** 0 if there is no limit. */
  Places: number;
}

const universal = (clock: string, timeZone: string) => clock && serverTimeText(momentOf(clock, timeZone));
const clockAt = (moment: string, timeZone: string) => moment && clockIn(timeZone, parseServerTime(moment));

function momentsOf({ TimeZone, Start, End, RegisterUntil }: Plan) {
  return {
    StartsOn: universal(Start, TimeZone),
    EndsOn: universal(End, TimeZone),
    OverOn: universal(End || `${Start.slice(0, 10)} 23:59:59`, TimeZone),
    RegisterUntil: universal(RegisterUntil, TimeZone),
  };
}

export function addEvent(plan: Plan): number {
  const { Name, About, PictureID, TimeZone, Location, Latitude, Longitude, Places } = plan;
  const { StartsOn, EndsOn, OverOn, RegisterUntil } = momentsOf(plan);
  return one<{ ID: number }>`
    INSERT INTO Event (Name, About, PictureID, TimeZone, StartsOn, EndsOn, OverOn, RegisterUntil, Location, Latitude, Longitude, Places)
    VALUES (${Name}, ${About}, ${PictureID}, ${TimeZone}, ${StartsOn}, ${EndsOn}, ${OverOn}, ${RegisterUntil}, ${Location}, ${Latitude}, ${Longitude}, ${Places})
    RETURNING ID`!.ID;
}

export function planOf(eventId: number): Plan | undefined {
  const event = one<Plan & { StartsOn: string; EndsOn: string }>`
    SELECT Name, About, PictureID, TimeZone, StartsOn, EndsOn, RegisterUntil, Location, Latitude, Longitude, Places FROM Event WHERE ID = ${eventId}`;
  if (!event) return undefined;
  const { StartsOn, EndsOn, ...plan } = event;
  const clock = (moment: string) => clockAt(moment, plan.TimeZone);
  return { ...plan, Start: clock(StartsOn), End: clock(EndsOn), RegisterUntil: clock(plan.RegisterUntil) };
}

/** Changes an event. If the time or place is new, everybody who has registered is notified, unless the event is cancelled. */
export function changeEvent(eventId: number, plan: Plan): void {
  const { Name, About, PictureID, TimeZone, Location, Latitude, Longitude, Places } = plan;
  const { StartsOn, EndsOn, OverOn, RegisterUntil } = momentsOf(plan);
  inTransaction(() => {
    const former = planOf(eventId)!;
    const [changed] = run<{ IsCancelled: number }>`
      UPDATE Event SET Name = ${Name}, About = ${About}, PictureID = ${PictureID}, TimeZone = ${TimeZone}, StartsOn = ${StartsOn}, EndsOn = ${EndsOn},
        OverOn = ${OverOn}, RegisterUntil = ${RegisterUntil}, Location = ${Location}, Latitude = ${Latitude}, Longitude = ${Longitude}, Places = ${Places},
        UpdatedOn = datetime('now')
      WHERE ID = ${eventId} RETURNING IsCancelled`;
    if (former.PictureID !== PictureID) run`DELETE FROM Picture WHERE ID = ${former.PictureID}`;
    const isElsewhere = (['TimeZone', 'Start', 'End', 'Location'] as const).some((detail) => former[detail] !== plan[detail]);
    const times = { StartTime: plan.Start, EndTime: plan.End };
    // Attendees may live in another time zone.
    const hours = `${hoursOf(times)} ${zoneInWords(TimeZone)}`;
    if (isElsewhere && !changed!.IsCancelled) tellAttendees(eventId, `“${Name}” has changed: ${[daysOf(times), hours, Location].filter(Boolean).join(', ')}.`);
  });
}

export function cancelEvent(eventId: number): void {
  inTransaction(() => {
    const cancelled = run<{ Name: string }>`
      UPDATE Event SET IsCancelled = 1, UpdatedOn = datetime('now') WHERE ID = ${eventId} AND NOT IsCancelled RETURNING Name`;
    for (const { Name } of cancelled) tellAttendees(eventId, `“${Name}” has been cancelled.`);
  });
}

/** Returns false if members have registered: the event must then be cancelled instead, so that they are notified. */
export function deleteEvent(eventId: number): boolean {
  return inTransaction(() => {
    const [deleted] = run<{ PictureID: number }>`DELETE FROM Event WHERE ID = ${eventId} AND Registrations = 0 RETURNING PictureID`;
    if (deleted) run`DELETE FROM Picture WHERE ID = ${deleted.PictureID}`;
    return !!deleted;
  });
}

/** Notifies everybody who has registered, unless the event is over. Replaces unread notifications about the event. */
function tellAttendees(eventId: number, sentence: string): void {
  const attendees = all<{ MemberID: number }>`
    SELECT MemberID FROM Attendance JOIN Event ON ID = EventID WHERE EventID = ${eventId} AND IsRegistered AND OverOn > datetime('now')`;
  for (const { MemberID } of attendees) {
    run`DELETE FROM Notification WHERE MemberID = ${MemberID} AND NOT IsRead AND Module = 'Event' AND ReferenceID = ${eventId}`;
    notify(MemberID, 'Event', eventId, sentence);
  }
}

export function setSaved(memberId: number, eventId: number, IsSaved: boolean): void {
  demand(one`SELECT 1 FROM Event WHERE ID = ${eventId}`, 'This event is no longer available.');
  run`
    INSERT INTO Attendance (EventID, MemberID, IsSaved) VALUES (${eventId}, ${memberId}, ${IsSaved}) ON CONFLICT DO UPDATE SET IsSaved = excluded.IsSaved`;
}

interface Attendee {
  Name: string;
  Email: string;
  Mobile: string;
}

export function register(memberId: number, eventId: number, { Name, Email, Mobile }: Attendee): void {
  const event = one<Record<'IsCancelled' | 'IsClosed' | 'IsFull' | 'IsRegistered', number>>`
    SELECT IsCancelled, ClosesOn < datetime('now') AS IsClosed, Places > 0 AND Registrations >= Places AS IsFull, ifnull(IsRegistered, 0) AS IsRegistered
    FROM Event LEFT JOIN Attendance ON EventID = ID AND MemberID = ${memberId} WHERE ID = ${eventId}`;
  demand(event, 'This event is no longer available.');
  demand(!event.IsRegistered, "You're already registered for this event.");
  demand(!event.IsCancelled, 'This event has been cancelled.');
  demand(!event.IsClosed, 'Registration for this event has closed.');
  demand(!event.IsFull, 'This event is fully booked.');
  run`
    INSERT INTO Attendance (EventID, MemberID, IsRegistered, RegisteredOn, Name, Email, Mobile)
    VALUES (${eventId}, ${memberId}, 1, datetime('now'), ${Name}, ${Email}, ${Mobile})
    ON CONFLICT DO UPDATE SET IsRegistered = 1, RegisteredOn = excluded.RegisteredOn, Name = excluded.Name, Email = excluded.Email, Mobile = excluded.Mobile`;
}

const lastStart = '9999';

/** A page of matching events: upcoming ones first, soonest first, then past ones, latest first. */
export function findEvents(caller: Caller, page: string, search: Value<typeof EventSearch>): Given<Value<typeof EventListItem>>[] {
  const isFound = conditionOf(search, caller.memberId);
  const start = { IsOver: 0, StartsOn: '', ID: 0 };
  const read = (after: typeof start, count: number) => {
    const past = after.IsOver ? after : { StartsOn: lastStart, ID: 0 };
    return many<typeof start & { Name: string }>`
      SELECT * FROM (
        SELECT 0 AS IsOver, StartsOn, ID, Name FROM Event
        WHERE NOT ${after.IsOver} AND (StartsOn, ID) > (${after.StartsOn}, ${after.ID}) AND OverOn > datetime('now') AND ${isFound}
        ORDER BY StartsOn, ID LIMIT ${count})
      UNION ALL
      SELECT * FROM (
        SELECT 1 AS IsOver, StartsOn, ID, Name FROM Event WHERE (StartsOn, ID) < (${past.StartsOn}, ${past.ID}) AND OverOn <= datetime('now') AND ${isFound}
        ORDER BY StartsOn DESC, ID DESC LIMIT ${count})
      LIMIT ${count}`;
  };
  const asked = { list: `events ${JSON.stringify(search)}`, page, size: eventsPerPage, start };
  const found = searchedPage(caller, asked, read, search.Name ? ({ Name }) => isNameOf(search.Name, Name) : undefined);
  return eventsSeenBy(
    caller.memberId,
    found.map(({ ID }) => ID),
  );
}

/** A condition on `Event`: the event matches the search, apart from its name. */
function conditionOf({ EventID, IsSaved, IsUpcoming, IsPast, IsMine }: Value<typeof EventSearch>, memberId: number): Sql {
  const isOwn = (attendance: Sql) => sql`ID IN (SELECT EventID FROM Attendance WHERE MemberID = ${memberId} AND ${attendance})`;
  const conditions = [
    EventID ? sql`ID = ${EventID}` : undefined,
    IsSaved ? isOwn(sql`IsSaved`) : undefined,
    IsMine ? isOwn(sql`(IsSaved OR IsRegistered)`) : undefined,
    IsUpcoming && !IsPast ? sql`OverOn > datetime('now')` : undefined,
    IsPast && !IsUpcoming ? sql`OverOn <= datetime('now')` : undefined,
  ];
  return conditions.reduce<Sql>((all, one) => (one ? sql`${all} AND ${one}` : all), sql`true`);
}

type Stored = Value<typeof EventListItem> & { StartsOn: string; EndsOn: string; ClosesOn: string };

/** Events as the viewer sees them, in the order of `ids`. */
function eventsSeenBy(viewerId: number, ids: number[]): Given<Value<typeof EventListItem>>[] {
  const events = all<Stored>`
    SELECT Event.ID AS EVENTID, Event.ID AS EventID1, Event.Name AS EventName, About AS Description, Location, Latitude AS Lat, Longitude AS Long,
      ifnull(Picture.Address, '') AS IMG, TimeZone, StartsOn, EndsOn, ClosesOn, Registrations AS EnrolledCount, Event.CreatedOn, Event.UpdatedOn,
      ifnull(IsSaved, 0) AS IsSaved, ifnull(IsRegistered, 0) AS IsEnrolled, IsCancelled, Places > 0 AND Registrations >= Places AS IsFull,
      NOT IsCancelled AND NOT ifnull(IsRegistered, 0) AND ClosesOn >= datetime('now') AND (Places = 0 OR Registrations < Places) AS CanEnroll
    FROM json_each(${JSON.stringify(ids)}) AS Chosen
    JOIN Event ON Event.ID = Chosen.value
    LEFT JOIN Attendance ON EventID = Event.ID AND MemberID = ${viewerId}
    LEFT JOIN Picture ON Picture.ID = PictureID
    ORDER BY Chosen.key`;
  return events.map(({ StartsOn, EndsOn, ClosesOn, ...event }) => ({
    ...event,
    StartTime: clockAt(StartsOn, event.TimeZone),
    EndTime: clockAt(EndsOn, event.TimeZone),
    EnrollTill: clockAt(ClosesOn, event.TimeZone),
  }));
}
