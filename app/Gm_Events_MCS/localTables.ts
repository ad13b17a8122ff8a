import { EventListItem } from '../Gm_Events_IS/events';
import { localTable } from '../runtime/database/localTable';
import { long, record } from '../runtime/records/record';

const { EventID1, ...event } = EventListItem.fields;

/** The first page of all events, in the server's order. */
export const LocalEventList = localTable('evt', record('LocalEventList', { Id: long, ...event }), { SyncUnit: 'HomeEvent', ofMember: true });
