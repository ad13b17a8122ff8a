import * as events from '../Gm_Events_IS/events';
import { LocalLoginDetails } from '../Gm_Profile_MCS/localTables';
import { held, rowsOf } from '../runtime/records/held';
import { LocalEventList } from './localTables';

/** The types in which this module holds structures. */
export const types = held({ ...events, ...rowsOf({ LocalEventList, LocalLoginDetails }) });
