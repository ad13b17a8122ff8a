import { EventListItem, EventSearch, type PostRegisterEventsRequest } from '../Gm_Events_IS/events';
import { ask } from '../runtime/calls/call';
import { changeRows } from '../runtime/deeds/changeRows';
import { type DeedOptions, perform } from '../runtime/deeds/deeds';
import { type ListQuestion, type SearchableQuestion, setList } from '../runtime/questions/list';
import type { Value } from '../runtime/records/record';
import { isNameOf } from '../runtime/texts/search';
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

/** Which events a list shows. If nothing is set, it shows all of them. */
export type Filter = Pick<Value<typeof EventSearch>, 'IsSaved' | 'IsUpcoming' | 'IsPast'>;

const eventList = {
  row: EventListItem,
  key: 'EVENTID',
  pageSize: server.eventsPerPage,
  fits: ({ EventName }: Event, searchText: string) => isNameOf(searchText, EventName),
} as const;

/** Upcoming events, soonest first, then past ones. */
export const allEvents: SearchableQuestion<Event> = {
  ...eventList,
  name: 'all events',
  ask: GetEvents,
  table: LocalEventList,
  find: (Name, page) => FindEvents({ Name }, page),
};
export const eventsThatAre = (filter: Filter): SearchableQuestion<Event> => ({
  ...eventList,
  name: `events ${JSON.stringify(filter)}`,
  ask: (page) => FindEvents(filter, page),
});
/** Events that the member has saved or registered for. */
export const myEvents: ListQuestion<Event> = { ...eventList, name: 'my events', ask: (page) => FindEvents({ IsMine: true }, page) };
/** This event as a list of one. */
export const event = (EventID: number): ListQuestion<Event> => ({
  ...eventList,
  name: `event ${EventID}`,
  // A search without an id would find all events.
  ask: async () => (EventID ? FindEvents({ EventID }) : []),
  isOnePage: true,
  isLive: true,
});

/** Stores what a list already knows about the event, so that its page opens at once. */
export const keepEvent = (known: Event) => setList(event(known.EVENTID), [known]);

type Attendance = Partial<Pick<Event, 'IsSaved' | 'IsEnrolled' | 'CanEnroll' | 'EnrolledCount'>>;

/** Shows a change in every list at once, and undoes it if the server refuses. */
async function change({ EVENTID }: Event, attendance: Attendance, write: () => Promise<unknown>): Promise<void> {
  await changeRows(EventListItem, (one) => (one.EVENTID === EVENTID ? { ...one, ...attendance } : one), write);
}

/** Changes to the same event are sent in the order in which they were made. */
const about = ({ EVENTID }: Event): DeedOptions => ({ lane: `event ${EVENTID}` });
const requestOf = ({ EVENTID }: Event) => ({ Request: { EventID: EVENTID } });

export const SaveOnClick = (event: Event) => change(event, { IsSaved: true }, () => perform(server.SaveEvent, requestOf(event), about(event)));
export const UnSaveClick = (event: Event) => change(event, { IsSaved: false }, () => perform(server.Remove_SaveEvent, requestOf(event), about(event)));

/** The name and contact details that the organisers get. */
type Attendee = Pick<Value<typeof PostRegisterEventsRequest>, 'Name' | 'Email' | 'Mobileno'>;

export async function SubmitEventRegistration(event: Event, attendee: Attendee, deed: DeedOptions): Promise<void> {
  const { EVENTID: EventID, EnrolledCount } = event;
  const enrolled = { IsEnrolled: true, CanEnroll: false, EnrolledCount: EnrolledCount + 1 };
  await change(event, enrolled, () => perform(server.RegisterEvent, { Request: { ...attendee, EventID } }, { ...deed, subject: 'Your registration' }));
}
