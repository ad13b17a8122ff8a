import type { Masters } from '../../app/Gm_Profile_IS/masters';
import type { changedProfile } from '../../app/Gm_Profile_MCS/serverActions';
import type { ServerAction } from '../../app/runtime/calls/serverAction';
import type { KnownKind } from '../../app/runtime/records/known';
import type { Fields, RecordKind, Value } from '../../app/runtime/records/record';
import { answer } from '../calls/answer';
import { type Complete, completed } from '../calls/completed';
import { demand, outcomeOf } from '../calls/replies';
import { profileFor } from '../community/profile';
import { one, type Sql } from '../database';
import { completenessOf } from './counts';

/** Shown if the member has deleted the entry on another phone. */
export const isGone = 'This entry is no longer in your profile.';

const maxEntries = 100;

/** Limits the entries in a section, because profiles always show all of them. `section` is a table with a condition. */
export function demandRoom(section: Sql): void {
  const { Count } = one<{ Count: number }>`SELECT count(*) AS Count FROM ${section}`!;
  demand(Count < maxEntries, `There's only room for ${maxEntries} entries.`);
}

type OwnRequest = Fields & { Request: RecordKind<string, Fields & { UserID: KnownKind<any, 'caller'> }> };

/** Registers the handler of an action that changes the caller's own profile. */
export function answerWrite<I extends OwnRequest>(action: ServerAction<I, { Response: typeof Masters }>, write: (request: Value<I['Request']>) => void): void {
  answer(action, ({ Request }) => ({ Response: outcomeOf(() => write(Request)) }));
}

/** Changes a member's profile. The reply contains the new profile. */
export function changedBy(write: () => void, memberId: number) {
  const Response = outcomeOf(write);
  return { Response, Profile: { Sections: profileFor(memberId, memberId), Completeness: completenessOf(memberId) } };
}

type Entry = { ID: number };

/**
 * Registers the handler of an action that changes one entry of the caller's profile. Requests only contain what has changed,
 * but `write` gets the complete entry.
 */
export function answerChange<I extends OwnRequest>(
  action: ServerAction<I, typeof changedProfile>,
  entryOf: (request: Value<I['Request']>) => Entry,
  write: (entry: Entry & Complete<Value<I['Request']>>) => void,
): void {
  answer(action, ({ Request }, { memberId }) =>
    changedBy(() => {
      const entry = entryOf(Request);
      write({ ...completed(entry, Request), ID: entry.ID });
    }, memberId),
  );
}
