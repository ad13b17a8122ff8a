import * as events from '../Gm_Events_IS/events';
import { LocalEventList } from '../Gm_Events_MCS/localTables';
import { LocalLoginDetails } from '../Gm_Profile_MCS/localTables';
import { held, rowsOf } from '../runtime/records/held';
import { boolean, record } from '../runtime/records/record';

/** The fields of a registration that are at fault. */
const RegistrationValidation = record('RegistrationValidation', {
  isEmail: boolean,
  isFname: boolean,
  isLname: boolean,
  isSchool: boolean,
  isBatch: boolean,
  isDob: boolean,
  isMobcode: boolean,
  isMobno: boolean,
  isRobot: boolean,
});

/** The types in which this module holds structures. */
export const types = held({ ...events, ...rowsOf({ LocalEventList, LocalLoginDetails }), RegistrationValidation });
