import { showLastSchool } from '../community/schoolEntries';
import { all, inTransaction, one, run, type Sql, sql } from '../database';
import { Mistake } from '../mistakes';
import type { Command } from './command';
import { memberNamed } from './memberCommands';
import type { Row } from './text';

/** Members cannot change the school and the year that they have chosen, which decide who is in their networks. The office puts mistakes right. */
export const memberSchoolCommands: Record<string, Command> = {
  'member-schools': {
    parameters: ['<user name>'],
    does: 'lists the schools that a member has been to, with the id of each entry',
    run: (userName = '') => listed(sql`Member.ID = ${memberNamed(userName)}`),
  },
  'member-schools set': {
    parameters: ['<id>', '<school id>', '<year>'],
    does: 'puts an entry right, in which a member has chosen another school or year',
    run: (id = '', schoolId = '', year = '') => {
      const UserID = ownerOf(id);
      const school = one<{ ID: number }>`SELECT ID FROM School WHERE ID = ${schoolId}`;
      if (!school) throw new Mistake(`There is no school ${schoolId}. The command "schools" lists them.`);
      const batch = one<{ ID: number }>`SELECT ID FROM Choice WHERE List = 'Batch' AND Name = ${year}`;
      if (!batch) throw new Mistake(`Nobody can choose the year ${year}.`);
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
        if (!deleted.length) throw new Mistake('Every member belongs to a school. Put this entry right with "member-schools set".');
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
