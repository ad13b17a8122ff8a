import { EventListItem, EventSearch, type PostRegisterEventsRequest } from '../Gm_Events_IS/events';
import { ask, call } from '../Gm_Profile_MCS/call';
import { run } from '../runtime/database/localDatabase';
import { changeRows } from '../runtime/questions/changeRows';
import { keepAnswer } from '../runtime/questions/keptAnswers';
import { list, type Value } from '../runtime/records/record';
import { LocalEventList } from './localTables';
import * as server from './serverActions';

export type Event = Value<typeof EventListItem>;

export async function GetEvents(page: number): Promise<Event[]> {
  return (await ask(server.getAllEvents, { pgno: String(page) })).EventList;
}

export async function FindEvents(search: Partial<Value<typeof EventSearch>>, page = 0): Promise<Event[]> {
  const Search = { ...EventSearch.make(), ...search };
  return (await ask(server.FindEvents, { pgno: String(page), Search })).EventList;
}

/** The name under which the list of all events stands on the phone. */
export const nameOfAllEvents = 'all events';

/** The name under which an event stands on the phone by itself, for its own page. */
export const nameOfEvent = (EVENTID: number) => `event ${EVENTID}`;

export async function keepEvent(event: Event): Promise<void> {
  await keepAnswer(nameOfEvent(event.EVENTID), list(EventListItem), async () => [event]);
}

type Attendance = Partial<Pick<Event, 'IsSaved' | 'IsEnrolled' | 'CanEnroll' | 'EnrolledCount'>>;

/** Every list shows at once what a tap does, and the former state when the server refuses. */
async function change(event: Event, attendance: Attendance, write: () => Promise<unknown>): Promise<void> {
  const { EVENTID } = event;
  await changeRows(EventListItem, (one) => (one.EVENTID === EVENTID ? { ...one, ...attendance } : one), write);
  await keepEvent({ ...event, ...attendance });
  await run([LocalEventList.change(attendance, { EVENTID })]);
}

const requestOf = ({ EVENTID }: Event) => ({ Request: { EventID: EVENTID } });

export const SaveOnClick = (event: Event) => change(event, { IsSaved: true }, () => call(server.SaveEvent, requestOf(event)));
export const UnSaveClick = (event: Event) => change(event, { IsSaved: false }, () => call(server.Remove_SaveEvent, requestOf(event)));

/** Who comes, as the organisers are to know him. */
type Attendee = Pick<Value<typeof PostRegisterEventsRequest>, 'Name' | 'Email' | 'Mobileno'>;

export async function SubmitEventRegistration(event: Event, attendee: Attendee): Promise<void> {
  const { EVENTID: EventID, EnrolledCount } = event;
  await call(server.RegisterEvent, { Request: { ...attendee, EventID } });
  await change(event, { IsEnrolled: true, CanEnroll: false, EnrolledCount: EnrolledCount + 1 }, async () => {});
}
