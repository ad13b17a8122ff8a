import { run, type Statement } from '../database/localDatabase';
import { localTable } from '../database/localTable';
import { long, record, text } from '../records/record';

/** Proves to the server who is calling. Signing out deletes it together with the member's other rows. */
export const MemberSession = localTable('run', record('MemberSession', { Id: long, Session: text }), { ofMember: true });

export async function readSession(): Promise<string> {
  return (await MemberSession.first()).Session;
}

/** A condition for `run`: nobody has signed in or out since the session was read. */
export function isSameSession(session: string): Statement {
  return { sql: `SELECT 1 WHERE ifnull((SELECT "Session" FROM "${MemberSession.name}"), '') = ?`, values: [[session]] };
}

/** Replaces the session `former`. Does nothing and returns false if the phone has another session by now. */
export async function replaceSession(former: string, Session: string): Promise<boolean> {
  return (await run(MemberSession.replacement([{ Id: 1, Session }]), isSameSession(former))).length > 0;
}
