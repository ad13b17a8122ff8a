import { expect, test } from 'vitest';
import { deleteMember } from './community/memberDeletion';
import { all, one, run, type Sql } from './database';
import { demoMember, prepareDemoContent } from './demo';
import { copyOf } from './operator/memberCopy';

await prepareDemoContent();

interface Column {
  table: string;
  name: string;
  type: string;
  isLeftOut: number;
  refersTo: string | null;
}

const columns = all<Column>`
  SELECT Place.name AS "table", Field.name, Field.type, Field.dflt_value IS NOT NULL OR Field.name = 'ID' AS isLeftOut, Reference."table" AS refersTo
  FROM sqlite_schema AS Place JOIN pragma_table_info(Place.name) AS Field LEFT JOIN pragma_foreign_key_list(Place.name) AS Reference ON "from" = Field.name
  WHERE Place.type = 'table' AND Place.name NOT GLOB '*_*'`;
const isOfMember = ({ name, refersTo }: Column) => refersTo === 'Member' || /^(Member|User|Owner)ID$/.test(name);

const query = (text: string): Sql => ({ texts: Object.assign([text], { raw: [text] }), values: [] });

const addMember = (UserName: string) =>
  one<{ ID: number }>`INSERT INTO Member (UserName, PasswordHash, FName, LName) VALUES (${UserName}, 'secret', ${UserName}, '') RETURNING ID`!.ID;

/**
 * Adds rows to every table that refers to members, one for each column that can refer to this member. Each text names its column, and
 * whether the row is the member's own.
 */
function fillTables(id: number, otherId: number): void {
  for (const table of new Set(columns.filter(isOfMember).map((column) => column.table))) {
    const own = columns.filter((column) => column.table === table);
    for (const [way, about] of own.filter(isOfMember).entries()) {
      const written = (column: Column) => {
        if (column === about) return id;
        if (isOfMember(column)) return otherId;
        if (column.refersTo) return `(SELECT max(rowid) FROM ${column.refersTo})`;
        return column.type === 'TEXT' ? `'${way ? 'foreign' : 'own'} ${table}.${column.name}'` : 1;
      };
      const given = own.filter((column) => isOfMember(column) || column.type === 'TEXT' || !column.isLeftOut);
      run`${query(`INSERT INTO ${table} (${given.map(({ name }) => name)}) VALUES (${given.map(written)})`)}`;
    }
  }
}

const id = addMember('leaving@example.org');
fillTables(id, addMember('staying@example.org'));
run`INSERT INTO AppleName (SocialID, FName, LName) VALUES ('own SocialAccount.SocialID', 'own first name', 'own last name')`;

/** These tables don't refer to members, because they aren't about them or are deleted in another way. */
const otherTables = [
  'Setting Choice Country City School SchoolSize Picture Album AlbumPicture NewsArticle Banner AboutUs ContactUs Question Event Conversation',
  'Member MemberName NamePart NameLetters AppleName KeptAnswer UsedCaptcha UnusedFile',
].flatMap((names) => names.split(' '));

test('every table with data of members refers to them, so that the next tests cover it', () => {
  const known = [...otherTables, ...columns.filter(isOfMember).map(({ table }) => table)];
  const unknown = new Set(columns.map(({ table }) => table).filter((table) => !known.includes(table)));
  const advice = "Declare the column for the member's id with REFERENCES Member (ID) ON DELETE CASCADE, or add a table without members' data to `otherTables`";
  expect([...unknown], advice).toEqual([]);
});

test("a copy contains all of a member's data, but nobody else's, and no secrets", () => {
  const copy = JSON.stringify(copyOf(id));
  const tables = new Set(columns.filter(isOfMember).map(({ table }) => table));
  const texts = columns.filter(({ table, name, type }) => type === 'TEXT' && tables.has(table) && !/On$/i.test(name));
  expect(copy).toContain('own first name own last name');
  const missing = texts.map(({ table, name }) => `${table}.${name}`).filter((place) => !copy.includes(`own ${place}`));
  // These are left out on purpose: secrets, what others wrote, and what the copy contains in another form.
  expect(missing, 'Add new columns to server/operator/memberCopy.ts, or to this list if the copy must not contain them').toEqual([
    'Session.Hash',
    'StoredFile.Mimetype',
    'Post.Audience',
    'Device.Uuid',
    'OneTimePassword.CodeHash',
    'OneTimePassword.AcceptedFrom',
    'AppFeedback.UserName',
    'AppFeedback.DateAndTime',
    'Relation.State',
    'PostAudience.Act',
    'Message.DraftID',
    'PostComment.DraftID',
    'Notification.Content',
    'KnownPhone.Hash',
  ]);
  expect(copy.match(/foreign [\w.]+|secret/g)).toEqual(['foreign Mentorship.State']);
});

test('deleting a member removes all their data, and the groups and events that they shared with others go on', async () => {
  await deleteMember(id);
  const isOwn = (column: Column) => (isOfMember(column) ? `= ${id}` : "GLOB 'own *'");
  expect(columns.filter((column) => one`${query(`SELECT 1 FROM ${column.table} WHERE "${column.name}" ${isOwn(column)}`)}`)).toEqual([]);

  const { ID: miraId } = one<{ ID: number }>`SELECT ID FROM Member WHERE UserName = ${demoMember.userName}`!;
  const { ID: ownGroup } = one<{ ID: number }>`SELECT ID FROM MemberGroup WHERE FounderID = ${miraId}`!;
  await deleteMember(miraId);
  expect(one`SELECT State FROM Standing JOIN MemberGroup ON ID = GroupID WHERE ID = ${ownGroup} AND MemberID = FounderID`).toEqual({ State: 'administrator' });
  expect(all`SELECT ID FROM MemberGroup WHERE MemberCount <> (SELECT count(*) FROM Standing WHERE GroupID = ID AND Belongs)`).toEqual([]);
  expect(all`SELECT ID FROM Event WHERE Registrations <> (SELECT count(*) FROM Attendance WHERE EventID = ID AND IsRegistered)`).toEqual([]);
  expect(all`SELECT ID FROM Conversation WHERE ID NOT IN (SELECT ConversationID FROM Correspondent)`).toEqual([]);
});
