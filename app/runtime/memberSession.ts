import { run } from './localDatabase';
import { localTable } from './localTable';
import { long, record, text } from './record';

/** What proves to the server who is calling. It goes with the member's rows at sign-out. */
export const MemberSession = localTable('run', record('MemberSession', { Id: long, Session: text }), { ofMember: true });

export async function readSession(): Promise<string> {
  return (await MemberSession.first()).Session;
}

export async function keepSession(Session: string): Promise<void> {
  await run(MemberSession.replacement([{ Id: 1, Session }]));
}
