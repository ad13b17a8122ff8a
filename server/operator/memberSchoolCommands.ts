import { showLastSchool } from '../community/schoolEntries';
import { all, inTransaction, one, run, type Sql, sql } from '../database';
import { Mistake } from '../mistakes';
import type { Command } from './command';
import { memberNamed } from './memberCommands';
import type { Row } from './text';

/**
 * Members can't change their school and year, because these decide who is in their networks. If they have made a mistake, the office
 * corrects it with these commands.
 */
export const memberSchoolCommands: Record<string, Command> = {
  'member-schools': {
    parameters: ['<user name>'],
    does: 'lists the schools that a member has been to, with the id of each entry',
    run: (userName = '') => listed(sql`Member.ID = ${memberNamed(userName)}`),
  },
  'member-schools set': {
    parameters: ['<id>', '<school id>', '<year>'],
    does: 'corrects an entry with the wrong school or year',
    run: (id = '', schoolId = '', year = '') => {
      const UserID = ownerOf(id);
      const school = one<{ ID: number }>`SELECT ID FROM School WHERE ID = ${schoolId}`;
      if (!school) throw new Mistake(`There is no school ${schoolId}. The command "schools" lists them.`);
      const batch = one<{ ID: number }>`SELECT ID FROM Choice WHERE List = 'Batch' AND Name = ${year}`;
      if (!batch) throw new Mistake(`${year} isn't one of the years that members can choose.`);
      return inTransaction(() => {
        run`UPDATE OR REPLACE SchoolEntry SET SchoolID = ${school.ID}, BatchID = ${batch.ID}, UpdatedOn = datetime('now') WHERE ID = ${id}`;
        showLastSchool(UserID);
        return listed(sql`Member.ID = ${UserID}`);
      });
    },
  },
  'member-schools delete': {
    parameters: ['<id>'],
    does: "deletes an entry, unless it is a member's only one",
    run: (id = '') => {
      const UserID = ownerOf(id);
      return inTransaction(() => {
        const deleted = run`
          DELETE FROM SchoolEntry WHERE ID = ${id} AND EXISTS (SELECT 1 FROM SchoolEntry AS Other WHERE Other.UserID = ${UserID} AND Other.ID <> SchoolEntry.ID)
          RETURNING ID`;
        if (!deleted.length) throw new Mistake('Every member belongs to a school. Correct this entry with "member-schools set" instead.');
        showLastSchool(UserID);
        return listed(sql`Member.ID = ${UserID}`);
      });
    },
  },
};

function ownerOf(id: string): number {
  const entry = one<{ UserID: number }>`SELECT UserID FROM SchoolEntry WHERE ID = ${id}`;
  if (!entry) throw new Mistake(`There is no entry ${id}. The command "member-schools" lists those of a member.`);
  return entry.UserID;
}

const listed = (condition: Sql) => all<Row>`
  SELECT SchoolEntry.ID, School.Name AS School, Choice.Name AS Year
  FROM SchoolEntry JOIN Member ON Member.ID = UserID JOIN School ON School.ID = SchoolEntry.SchoolID
  JOIN Choice ON List = 'Batch' AND Choice.ID = SchoolEntry.BatchID
  WHERE ${condition} ORDER BY Year DESC`;
