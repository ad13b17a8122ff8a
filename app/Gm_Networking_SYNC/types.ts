import { Datum6, FrndReqsListItem, GETNtwrkAnaltcs, Result6 } from '../Gm_Networking_IS/members';
import { held } from '../runtime/records/held';

/** The types in which this module holds structures. */
export const types = held({ GETNtwrkAnaltcs, Result6, Datum6, FrndReqsListItem });
