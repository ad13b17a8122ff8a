import type { SettingsListItem } from '../../app/Gm_Profile_IS/privacy';
import type { UserDetailItem } from '../../app/Gm_Profile_IS/profile';
import { twentyYearsAgo } from '../../app/Gm_Profile_MCS/age';
import type { Given, Value } from '../../app/runtime/records/record';
import { all, type Id, many, one, type Sql, sql } from '../database';

type MemberDetails = Given<Value<typeof UserDetailItem>>;
type Choices = Omit<Value<typeof SettingsListItem>, 'ID' | 'UserID' | 'Iswidernetwork' | 'Createdon' | 'Updatedon'>;

/** 1 or 0: some records store it as a number, others as true or false. */
type Flag = any;

/** A member in a list, with all the field names that the records of the different lists use. */
export interface Person {
  ID: number;
  UserID: number;
  FName: string;
  LName: string;
  BatchName: string;
  BadgeURL: string;
  SchoolName: string;
  SCHOOLNAME: string;
  SchoolName2: string;
  CntryName: string;
  Title: string;
  IMAGEBINARY: string;
  IsClose: Flag;
  IsCloseFrnd: Flag;
  /** A request to connect is pending, in either direction. */
  IsPending: Flag;
  /** For a pending request: true if the other member sent it. */
  IsAsked: Flag;
  /** The viewer may write to this member. */
  CanChat: Flag;
}

/**
 * A condition on `Member`: has signed in, isn't blocked by the office, and neither of the two has blocked the other. For a single
 * viewer, the blocks are read once for all rows. If each row has a different viewer, it is quicker to look them up one by one.
 */
export const isSeenBy = (viewerId: Id) => sql`
  NOT Member.IsBlocked AND NOT Member.MustChangePassword
  AND Member.ID NOT IN (
    SELECT OtherID FROM Relation
    WHERE Relation.MemberID = ${viewerId} AND BlockedOn || WasBlockedOn <> '' AND ${typeof viewerId === 'number' || sql`OtherID = Member.ID`})`;

/** A query for members whom the viewer can't see, for counts that are too large to check every member. */
export const hiddenFrom = (viewerId: number) => sql`
  SELECT ID FROM Member WHERE IsBlocked UNION SELECT OtherID FROM Relation WHERE Relation.MemberID = ${viewerId} AND BlockedOn || WasBlockedOn <> ''`;

export const networkCountOf = (id: number) =>
  one<{ Count: number }>`
    SELECT count(*) AS Count FROM Relation JOIN Member ON Member.ID = OtherID WHERE MemberID = ${id} AND State = 'connected' AND ${isSeenBy(id)}`!.Count;

/** The number of members whom the viewer can see, including the viewer. With a `SchoolID`, only members from that school count. */
export function countSeenBy(viewerId: number, SchoolID?: number): number {
  const isThere = SchoolID === undefined ? sql`true` : sql`SchoolID = ${SchoolID}`;
  return one<{ Count: number }>`
    SELECT (SELECT ifnull(sum(Members), 0) FROM SchoolSize WHERE ${isThere}) - (
      SELECT count(*) FROM Member WHERE NOT IsBlocked AND NOT MustChangePassword AND ${isThere}
      AND ID IN (SELECT OtherID FROM Relation WHERE MemberID = ${viewerId} AND BlockedOn || WasBlockedOn <> '')) AS Count`!.Count;
}

/** Joins the viewer's relation to each member, and the member's privacy settings for such a viewer. The viewer is 0 for a guest. */
const relationAndChoices = (viewerId: number) => sql`
  LEFT JOIN Relation ON Relation.MemberID = ${viewerId} AND Relation.OtherID = Member.ID
  LEFT JOIN Privacy ON Privacy.UserID = Member.ID AND Iswidernetwork = (ifnull(Relation.State, '') <> 'connected') AND Member.ID <> ${viewerId}`;

/** Members as far as the viewer may see them, in the order of `ids`. Those who are hidden from the viewer are left out. */
export function peopleSeenBy(viewerId: number, ids: number[]): Person[] {
  return describe(viewerId, ids, isSeenBy(viewerId));
}

/** A condition on `Member`: the viewer may see a detail that members show unless they have hidden it. `choice` is its column in `Privacy`. */
export const showsTo = (viewerId: number, choice: Sql) => sql`
  (SELECT ifnull(${choice}, 1) FROM (SELECT 1) ${relationAndChoices(viewerId)})`;

/**
 * Like `peopleSeenBy`, but includes members whom the viewer has blocked, for the list where they can be unblocked. If the other person
 * has blocked the viewer too, only their name is included. People whom nobody can see are left out: otherwise, members could find out
 * their names by blocking or reporting any id.
 */
export function peopleKnownTo(viewerId: number, ids: number[]): (Pick<Person, 'UserID' | 'FName' | 'LName'> & Partial<Person>)[] {
  const blockers = idsOf(sql`SELECT OtherID AS ID FROM Relation WHERE MemberID = ${viewerId} AND WasBlockedOn <> ''`);
  return describe(viewerId, ids, isSeenBy(0)).map((person) => {
    const { UserID, FName, LName } = person;
    return blockers.includes(UserID) ? { UserID, FName, LName } : person;
  });
}

type MemberRow = Pick<Person, 'ID' | 'FName' | 'LName' | 'Title' | 'IMAGEBINARY' | 'CanChat'> & {
  SchoolID: number;
  BatchID: number;
  CountryID: number;
  State: string | null;
};

function describe(viewerId: number, ids: number[], condition: Sql): Person[] {
  const rows = many<MemberRow>`
    SELECT Member.ID, FName, LName, iif(ifnull(Jobtitle, 1), Title, '') AS Title, iif(ifnull(Profilepic, 1), ifnull(Picture.Address, ''), '') AS IMAGEBINARY,
      SchoolID, BatchID, iif(ifnull(Currentcountry, 1) AND ${viewerId} > 0, CountryID, 0) AS CountryID, State,
      ifnull(max(DOB, (SELECT DOB FROM Member AS Viewer WHERE Viewer.ID = ${viewerId})) < ${twentyYearsAgo()}, 0) AS CanChat
    FROM json_each(${JSON.stringify(ids)}) AS Chosen
    JOIN Member ON Member.ID = Chosen.value
    ${relationAndChoices(viewerId)}
    LEFT JOIN Picture ON Picture.ID = Member.PictureID
    WHERE ${condition}`;
  // Values that many members share are looked up only once.
  const schools = rowsById<{ Name: string; ShortName: string; Badge: string }>(
    sql`SELECT School.ID, Name, ShortName, ifnull(Picture.Address, '') AS Badge FROM School LEFT JOIN Picture ON Picture.ID = PictureID WHERE School.ID`,
    rows.map(({ SchoolID }) => SchoolID),
  );
  const batches = rowsById<{ Name: string }>(
    sql`SELECT ID, Name FROM Choice WHERE List = 'Batch' AND ID`,
    rows.map(({ BatchID }) => BatchID),
  );
  const countries = rowsById<{ Name: string }>(
    sql`SELECT ID, Name FROM Country WHERE ID`,
    rows.map(({ CountryID }) => CountryID),
  );
  const people = new Map(
    rows.map(({ ID, FName, LName, Title, IMAGEBINARY, SchoolID, BatchID, CountryID, State, CanChat }): [number, Person] => {
      const { Name: SchoolName = '', ShortName: SchoolName2 = '', Badge: BadgeURL = '' } = schools.get(SchoolID) ?? {};
      const BatchName = batches.get(BatchID)?.Name ?? '';
      const CntryName = countries.get(CountryID)?.Name ?? '';
      const IsClose = Number(State === 'connected');
      const IsAsked = Number(State === 'was asked');
      const IsPending = Number(State === 'asked' || State === 'was asked');
      return [
        ID,
        {
          ID,
          UserID: ID,
          FName,
          LName,
          BatchName,
          BadgeURL,
          SchoolName,
          SCHOOLNAME: SchoolName,
          SchoolName2,
          CntryName,
          Title,
          IMAGEBINARY,
          IsClose,
          IsCloseFrnd: IsClose,
          IsPending,
          IsAsked,
          CanChat,
        },
      ];
    }),
  );
  return ids.flatMap((id) => people.get(id) ?? []);
}

/** `query` must end just before the list of ids. */
function rowsById<Row>(query: Sql, ids: number[]): Map<number, Row> {
  const rows = all<Row & { ID: number }>`${query} IN (SELECT value FROM json_each(${JSON.stringify([...new Set(ids)])}))`;
  return new Map(rows.map((row) => [row.ID, row]));
}

/** The ids that a query returns in its column `ID`. */
export function idsOf(query: Sql): number[] {
  return many<{ ID: number }>`${query}`.map(({ ID }) => ID);
}

/** First and last name, for use in a sentence. */
export const nameOf = (memberId: number) => one<{ Name: string }>`SELECT FName || ' ' || LName AS Name FROM Member WHERE ID = ${memberId}`!.Name;

/** All of a member's own details. Only the member may see them. */
export function memberDetails(id: number): MemberDetails {
  return one<MemberDetails>`SELECT * FROM MemberDetails WHERE ID = ${id}` ?? {};
}

/** What members show if they haven't changed their settings. */
export const usualChoices = (Iswidernetwork: boolean): Choices => ({
  Profilepic: true,
  Aboutme: true,
  Currentcountry: true,
  Jobtitle: true,
  EmailID: true,
  Mobilenumber: true,
  Profileinfo: true,
  Acheivements: true,
  Address: !Iswidernetwork,
});

/** What a member shows to the viewer. There is one set of settings for the member's own network, and one for everybody else, including guests. */
export function shownTo(viewerId: number, memberId: number): Choices {
  const choices = one<Choices & { ID: number | null; IsConnected: number }>`
    SELECT Privacy.*, ifnull(State = 'connected', 0) AS IsConnected FROM Member ${relationAndChoices(viewerId)} WHERE Member.ID = ${memberId}`;
  return choices?.ID ? choices : usualChoices(viewerId !== memberId && !choices?.IsConnected);
}

// A hidden text looks the same as one that was never written.
const textIf = (isShown: boolean, text: string | undefined) => (isShown && text) || '-';

/**
 * A member's details, as far as the viewer may see them, with the one e-mail address that the member prefers; `undefined` if the
 * viewer can't see the member at all. No setting covers the date of birth, the gender and the student's number, so others never get them.
 */
export function detailsFor(viewerId: number, memberId: number): MemberDetails | undefined {
  const member = memberDetails(memberId);
  if (viewerId === memberId) return member;
  const [person] = peopleSeenBy(viewerId, [memberId]);
  if (!person) return undefined;
  const { Aboutme, Currentcountry, Jobtitle, EmailID, Mobilenumber } = shownTo(viewerId, memberId);
  return {
    ...(person as object),
    Title: textIf(Jobtitle, member.Title),
    AboutMe: textIf(Aboutme, member.AboutMe),
    CountryName: textIf(Currentcountry, member.CountryName),
    CntryName: textIf(Currentcountry, member.CntryName),
    CITYNAME: textIf(Currentcountry, member.CITYNAME),
    PrimaryEmail: textIf(EmailID, member.IsComSecEmail ? member.SecEmail : member.PrimaryEmail),
    SecEmail: '-',
    ISDCode: textIf(Mobilenumber, member.ISDCode),
    MobNo: textIf(Mobilenumber, member.MobNo),
  };
}
