import { oneOf, type Value } from '../runtime/records/record';

/** How a member ends a relation with another member or a group. Each word fits only one state, so a late request can't undo something else. */
export const Parting = oneOf('withdraw', 'decline', 'leave');
export type Parting = Value<typeof Parting>;
