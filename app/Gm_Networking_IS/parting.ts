import { oneOf, type Value } from '../runtime/records/record';

/** How a member ends something with another one, or with a group. However late it comes, none of them does what another one would. */
export const Parting = oneOf('withdraw', 'decline', 'leave');
export type Parting = Value<typeof Parting>;
