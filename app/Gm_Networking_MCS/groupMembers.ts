import { boolean, long, record, type Value } from '../runtime/records/record';
import { Person } from './people';

/** Somebody who belongs to a group, or is on the way into it. */
export const GroupMember = record('GroupMember', {
  ...Person.fields,
  GroupID: long,
  /** Has asked to join, and waits for the administrator. */
  IsWaiting: boolean,
  /** Has yet to accept the invitation. */
  IsInvited: boolean,
});

export type GroupMember = Value<typeof GroupMember>;
