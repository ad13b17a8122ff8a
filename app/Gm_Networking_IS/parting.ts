import { oneOf, type Value } from '../runtime/records/record';

/**
 * How a member ends a relation with another member or a group: withdraw their own request, decline the other side's, or leave. Because
 * the request says which, one that arrives late can't end something else.
 */
export const Parting = oneOf('withdraw', 'decline', 'leave');
export type Parting = Value<typeof Parting>;
