import { boolean, long, record, type Value } from '../runtime/records/record';
import { Person } from './people';

/** A member of a group, or somebody who was invited or has asked to join. */
export const GroupMember = record('GroupMember', {
  ...Person.fields,
  GroupID: long,
  /** Has asked to join, and is waiting for the administrator. */
  IsWaiting: boolean,
  /** Was invited, and hasn't accepted yet. */
  IsInvited: boolean,
});

export type GroupMember = Value<typeof GroupMember>;
