import { call } from '../runtime/calls/call';
import { MemberSession } from '../runtime/calls/memberSession';
import { run, type Statement } from '../runtime/database/localDatabase';
import { localTable } from '../runtime/database/localTable';
import { long, record, text } from '../runtime/records/record';
import { EndSession } from './serverActions';

/** Sessions that have ended on this phone but not yet on the server. */
export const LeftSession = localTable('run', record('LeftSession', { Id: long, Session: text }));

/** Copies the member's session to this list. Part of signing out, so that the session can be ended later if the phone is offline. */
export const sessionLeaving: Statement = {
  sql: `INSERT INTO "${LeftSession.name}" ("Session") SELECT "Session" FROM "${MemberSession.name}"`,
  changes: LeftSession.name,
};

export async function endLeftSessions(): Promise<void> {
  for (const { Id, Session } of await LeftSession.read()) {
    await call(EndSession, { Session });
    await run([LeftSession.removal({ Id })]);
  }
}
