import { mkdirSync, readdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { deleteMember } from '../community/memberDeletion';
import { isSeenBy } from '../community/people';
import { all, one, run, sql } from '../database';
import { Mistake } from '../mistakes';
import type { Command } from './command';
import { pathOf } from './files';
import { copyOf, filesOf } from './memberCopy';
import type { Row, Text } from './text';

export const memberCommands: Record<string, Command> = {
  members: {
    parameters: ['[school id]'],
    does: 'lists the members, of all schools or of one, the newest first',
    run: (schoolId) => all`
      SELECT UserName AS "User name", FName || ' ' || LName AS Name, ifnull(School.Name, '') AS School, ifnull(Choice.Name, '') AS Year,
        date(Member.CreatedOn) AS Registered, iif(IsBlocked, 'blocked', iif(MustChangePassword, 'has not logged in yet', '')) AS State
      FROM Member LEFT JOIN School ON School.ID = SchoolID LEFT JOIN Choice ON List = 'Batch' AND Choice.ID = BatchID
      WHERE ${schoolId ? sql`SchoolID = ${schoolId}` : sql`true`} ORDER BY Member.ID DESC`,
  },
  'member show': {
    parameters: ['<user name>', '[folder]'],
    does: 'shows everything that is stored about a member, or saves it in a folder, with pictures and documents',
    run: (userName, folder) => show(memberNamed(userName!), folder),
  },
  'member block': { parameters: ['<user name>'], does: 'stops a member from using Gradum', run: (userName) => block(userName!, true) },
  'member unblock': { parameters: ['<user name>'], does: 'lets the member use Gradum again', run: (userName) => block(userName!, false) },
  'member delete': {
    parameters: ['<user name>'],
    does: 'deletes a member for good, with everything they have written',
    async run(userName) {
      await deleteMember(memberNamed(userName!));
      return { text: `${userName} is deleted.` };
    },
  },
  newsletter: {
    does: 'lists who wants the newsletter, and at which address',
    // Leaves out members who have never logged in: their address may belong to somebody else.
    run: () => all`
      SELECT iif(IsComSecEmail, SecEmail, UserName) AS Address, FName || ' ' || LName AS Name FROM Member WHERE IsSubscribed AND ${isSeenBy(0)} ORDER BY Address`,
  },
};

export function memberNamed(userName: string): number {
  const member = one<{ ID: number }>`SELECT ID FROM Member WHERE UserName = ${userName}`;
  if (!member) throw new Mistake(`Nobody has the user name ${userName}. The command "members" lists them all.`);
  return member.ID;
}

function show(id: number, folder = ''): Text {
  const text = JSON.stringify(copyOf(id), null, 2);
  if (!folder) return { text };
  const files = [{ name: 'member.json', content: text }, ...filesOf(id)];
  // Not readable for other users of this machine.
  mkdirSync(pathOf(folder), { recursive: true, mode: 0o700 });
  // The office sends the folder to the member, who must not find another member's files in it.
  if (readdirSync(pathOf(folder)).length) throw new Mistake(`The folder ${folder} isn't empty.`);
  for (const { name, content } of files) writeFileSync(join(pathOf(folder), name), content, { mode: 0o600 });
  return { text: `Everything is saved in ${pathOf(folder)}` };
}

function block(userName: string, IsBlocked: boolean): Row[] {
  return run`
    UPDATE Member SET IsBlocked = ${IsBlocked} WHERE ID = ${memberNamed(userName)}
    RETURNING UserName AS "User name", iif(IsBlocked, 'blocked', 'not blocked') AS State`;
}
