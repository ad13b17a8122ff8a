import { EventListItem } from '../Gm_Events_IS/events';
import type { Event } from '../Gm_Events_MCS/events';
import { eventsPerPage } from '../Gm_Events_MCS/serverActions';
import { Regex_Search as sameSearch } from '../Gm_Profile_MCS/serverActions';
import { ask } from '../runtime/calls/call';
import { listQuery, serverAction } from '../runtime/calls/serverAction';
import type { ListQuestion } from '../runtime/questions/list';

export const Regex_Search = serverAction('Gm_Events_MCW', 'Regex_Search', sameSearch.inputs.fields, sameSearch.outputs.fields);

/** Upcoming events, soonest first. */
export const Aggregate1 = listQuery('Gm_Events_MCW/UIFlow/UpcomingEventsBlock', 'Aggregate1', EventListItem);

export const upcomingEvents: ListQuestion<Event> = {
  name: 'upcoming events',
  row: EventListItem,
  key: 'EVENTID',
  ask: async (page) => (await ask(Aggregate1, { MaxRecords: eventsPerPage, StartIndex: page * eventsPerPage })).List,
  pageSize: eventsPerPage,
};
