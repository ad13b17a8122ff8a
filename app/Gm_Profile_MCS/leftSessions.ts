import { call } from '../runtime/calls/call';
import { MemberSession } from '../runtime/calls/memberSession';
import { isOutdated } from '../runtime/calls/serverCall';
import { run, type Statement } from '../runtime/database/localDatabase';
import { localTable } from '../runtime/database/localTable';
import { logError } from '../runtime/log';
import { long, record, text } from '../runtime/records/record';
import { EndSession } from './serverActions';

/** Sessions that have ended on this phone but not yet on the server. */
export const LeftSession = localTable('run', record('LeftSession', { Id: long, Session: text }));

/** Copies the member's session to this list. Part of signing out, so that the session can be ended later if the phone is offline. */
export const sessionLeaving: Statement = {
  sql: `INSERT INTO "${LeftSession.name}" ("Session") SELECT "Session" FROM "${MemberSession.name}"`,
  changes: LeftSession.name,
};

const secondsBetweenTries = 5;
let nextTry: ReturnType<typeof setTimeout> | undefined;

/** Ends these sessions on the server. Without a connection, this goes on in the background, whoever signs in next. */
export async function endLeftSessions(): Promise<void> {
  clearTimeout(nextTry);
  try {
    for (const { Id, Session } of await LeftSession.read()) {
      await call(EndSession, { Session });
      await run([LeftSession.removal({ Id })]);
    }
  } catch (error) {
    logError('EndSession', error);
    if (!isOutdated(error)) nextTry = setTimeout(endLeftSessions, secondsBetweenTries * 1000);
  }
}
