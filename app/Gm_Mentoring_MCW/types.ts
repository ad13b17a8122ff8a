import * as mentoring from '../Gm_Mentoring_IS/mentoring';
import { Datum12, GetGETReasonMasterResponse, ReasonMasterListItem, Result13 } from '../Gm_Networking_IS/reports';
import { LocalLoginDetails } from '../Gm_Profile_MCS/localTables';
import { held, rowsOf } from '../runtime/records/held';
import * as own from './records';

/** The types in which this module holds structures. */
export const types = held({
  ...mentoring,
  ...own,
  ...rowsOf({ LocalLoginDetails }),
  GetGETReasonMasterResponse,
  ReasonMasterListItem,
  Datum15: Datum12,
  Result16: Result13,
});
