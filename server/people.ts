import type { SettingsListItem } from '../app/Gm_Profile_IS/privacy';
import type { UserDetailItem } from '../app/Gm_Profile_IS/profile';
import { twentyYearsAgo } from '../app/Gm_Profile_MCS/age';
import type { Given, Value } from '../app/runtime/records/record';
import { all, type Id, one, type Sql, sql } from './database';

type MemberDetails = Given<Value<typeof UserDetailItem>>;
type Choices = Omit<Value<typeof SettingsListItem>, 'ID' | 'UserID' | 'Iswidernetwork' | 'Createdon' | 'Updatedon'>;

/** 1 or 0. Some records take it for a number, others for true or false. */
type Flag = any;

/** A member in a list, under the names that the records of all lists have for it. */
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
  /** One of the two has asked the other. */
  IsPending: Flag;
  /** It was the other who asked. */
  IsAsked: Flag;
  /** The viewer may write to this member. */
  CanChat: Flag;
}

/** A condition on rows of `Member`: those who have signed in, are not shut out, and between whom and the viewer there is no block. */
export const isSeenBy = (viewerId: Id) => sql`
  NOT Member.IsBlocked AND NOT Member.MustChangePassword
  AND Member.ID NOT IN (SELECT OtherID FROM Relation WHERE Relation.MemberID = ${viewerId} AND BlockedOn || WasBlockedOn <> '')`;

/** A query for those whom the viewer does not see, for counts that have no time to look at everybody. */
export const hiddenFrom = (viewerId: number) => sql`
  SELECT ID FROM Member WHERE IsBlocked UNION SELECT OtherID FROM Relation WHERE Relation.MemberID = ${viewerId} AND BlockedOn || WasBlockedOn <> ''`;

/** What stands between the viewer, who is 0 for a guest, and each member, and what that member shows to such viewers. */
const relationAndChoices = (viewerId: number) => sql`
  LEFT JOIN Relation ON Relation.MemberID = ${viewerId} AND Relation.OtherID = Member.ID
  LEFT JOIN Privacy ON Privacy.UserID = Member.ID AND Iswidernetwork = (ifnull(Relation.State, '') <> 'connected') AND Member.ID <> ${viewerId}`;

/** Members as the viewer may see them, in the order of their ids. Whom he may not see is left out. */
export function peopleSeenBy(viewerId: number, ids: number[]): Person[] {
  return describe(viewerId, ids, isSeenBy(viewerId));
}

/** A condition on rows of `Member`: those who let the viewer know their country. */
export const showsCountryTo = (viewerId: number) => sql`
  (SELECT ifnull(Currentcountry, 1) FROM (SELECT 1) ${relationAndChoices(viewerId)})`;

/** The same with those whom he has blocked, for the list in which he finds them again. Of whoever has blocked him, he learns the name alone. */
export function peopleKnownTo(viewerId: number, ids: number[]): (Pick<Person, 'UserID' | 'FName' | 'LName'> & Partial<Person>)[] {
  const blockers = idsOf(sql`SELECT OtherID AS ID FROM Relation WHERE MemberID = ${viewerId} AND WasBlockedOn <> ''`);
  return describe(viewerId, ids, sql`true`).map((person) => {
    const { UserID, FName, LName } = person;
    return blockers.includes(UserID) ? { UserID, FName, LName } : person;
  });
}

function describe(viewerId: number, ids: number[], condition: Sql): Person[] {
  return all<Person>`
    SELECT Member.ID, Member.ID AS UserID, Member.FName, Member.LName, ifnull(Batch.Name, '') AS BatchName,
      ifnull(Badge.Address, '') AS BadgeURL, ifnull(School.Name, '') AS SchoolName, ifnull(School.Name, '') AS SCHOOLNAME, ifnull(School.ShortName, '') AS SchoolName2,
      iif(ifnull(Currentcountry, 1) AND ${viewerId} > 0, ifnull(Country.Name, ''), '') AS CntryName,
      iif(ifnull(Jobtitle, 1), Member.Title, '') AS Title,
      iif(ifnull(Profilepic, 1), ifnull(Picture.Address, ''), '') AS IMAGEBINARY,
      ifnull(State = 'connected', 0) AS IsClose, ifnull(State = 'connected', 0) AS IsCloseFrnd,
      ifnull(State IN ('asked', 'was asked'), 0) AS IsPending, ifnull(State = 'was asked', 0) AS IsAsked,
      ifnull(max(Member.DOB, (SELECT DOB FROM Member AS Viewer WHERE Viewer.ID = ${viewerId})) < ${twentyYearsAgo()}, 0) AS CanChat
    FROM json_each(${JSON.stringify(ids)}) AS Chosen
    JOIN Member ON Member.ID = Chosen.value
    ${relationAndChoices(viewerId)}
    LEFT JOIN School ON School.ID = Member.SchoolID
    LEFT JOIN Picture AS Badge ON Badge.ID = School.PictureID
    LEFT JOIN Country ON Country.ID = Member.CountryID
    LEFT JOIN Picture ON Picture.ID = Member.PictureID
    LEFT JOIN Choice AS Batch ON Batch.List = 'Batch' AND Batch.ID = Member.BatchID
    WHERE ${condition}
    ORDER BY Chosen.key`;
}

/** Ids that a query finds under the name `ID`. */
export function idsOf(query: Sql): number[] {
  return all<{ ID: number }>`${query}`.map(({ ID }) => ID);
}

/** First and last name, for a sentence. */
export const nameOf = (memberId: number) => one<{ Name: string }>`SELECT FName || ' ' || LName AS Name FROM Member WHERE ID = ${memberId}`!.Name;

/** Everything that a member has said about himself: for nobody's eyes but his own. */
export function memberDetails(id: number): MemberDetails {
  return one<MemberDetails>`SELECT * FROM MemberDetails WHERE ID = ${id}` ?? {};
}

/** An operator has shut this member out. */
export function isShutOut(id: number): boolean {
  return !!one`SELECT 1 FROM Member WHERE ID = ${id} AND IsBlocked`;
}

/** What members show who have not chosen otherwise. */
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

/** What a member shows to somebody: to the own network one thing, to the wider one, guests included, another. */
export function shownTo(viewerId: number, memberId: number): Choices {
  const choices = one<Choices & { ID: number | null; IsConnected: number }>`
    SELECT Privacy.*, ifnull(State = 'connected', 0) AS IsConnected FROM Member ${relationAndChoices(viewerId)} WHERE Member.ID = ${memberId}`;
  return choices?.ID ? choices : usualChoices(viewerId !== memberId && !choices?.IsConnected);
}

// Nobody can tell a text that is hidden from one that was never written.
const textIf = (isShown: boolean, text: string | undefined) => (isShown && text) || '-';

/** A member's details as one of the others may see them, with the one e-mail address at which he wants to hear from them; none of somebody whom he may not see. */
export function detailsFor(viewerId: number, memberId: number): MemberDetails | undefined {
  const member = memberDetails(memberId);
  if (viewerId === memberId) return member;
  const [person] = peopleSeenBy(viewerId, [memberId]);
  if (!person) return undefined;
  const { Profileinfo, Aboutme, Currentcountry, Jobtitle, EmailID, Mobilenumber } = shownTo(viewerId, memberId);
  const { DOB, GenderID, Gender, VESKStudentID } = member;
  return {
    ...(person as object),
    ...(Profileinfo && { DOB, GenderID, Gender, VESKStudentID }),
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
