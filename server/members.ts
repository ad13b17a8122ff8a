import type { SettingsListItem } from '../app/Gm_Profile_IS/privacy';
import type { UserDetailItem } from '../app/Gm_Profile_IS/profile';
import type { Given, Value } from '../app/runtime/record';
import { one } from './database';

export type MemberDetails = Given<Value<typeof UserDetailItem>>;
type Choices = Omit<Given<Value<typeof SettingsListItem>>, 'ID' | 'UserID' | 'Iswidernetwork' | 'Createdon' | 'Updatedon'>;

/** Everything that a member has said about himself: for nobody's eyes but his own. */
export function memberDetails(id: number): MemberDetails {
  return one<MemberDetails>`SELECT * FROM MemberDetails WHERE ID = ${id}` ?? {};
}

/** An operator has shut this member out. */
export function isBlocked(id: number): boolean {
  return !!one`SELECT 1 FROM Member WHERE ID = ${id} AND IsBlocked`;
}

/** What members show who have not chosen otherwise. */
export const everything: Choices = {
  Profilepic: true,
  Aboutme: true,
  Currentcountry: true,
  Jobtitle: true,
  EmailID: true,
  Mobilenumber: true,
  Profileinfo: true,
  Acheivements: true,
};

/** What a member shows to somebody: to the own network one thing, to the wider one, guests included, another. */
export function shownTo(viewerId: number, memberId: number): Choices {
  if (viewerId === memberId) return everything;
  const choices = one<Choices>`
    SELECT * FROM Privacy WHERE UserID = ${memberId}
      AND Iswidernetwork = NOT EXISTS (SELECT 1 FROM Connection WHERE MemberID = ${memberId} AND OtherID = ${viewerId})`;
  return choices ?? everything;
}

// Nobody can tell a text that is hidden from one that was never written.
const textIf = (isShown: boolean | undefined, text: string | undefined) => (isShown && text) || '-';

/** What lists show of a member, to guests too. */
export function cardFor(viewerId: number, member: MemberDetails): MemberDetails {
  const { ID, UserID, FName, LName, SCHOOLNAME, SchoolName2, BatchName, Title, IMAGEBINARY } = member;
  const { Jobtitle, Profilepic } = shownTo(viewerId, ID!);
  return { ID, UserID, FName, LName, SCHOOLNAME, SchoolName2, BatchName, Title: textIf(Jobtitle, Title), IMAGEBINARY: Profilepic ? IMAGEBINARY : '' };
}

/** A member's details as one of the others may see them. */
export function detailsFor(viewerId: number, memberId: number): MemberDetails {
  const member = memberDetails(memberId);
  if (viewerId === memberId) return member;
  const { Profileinfo, Aboutme, Currentcountry, EmailID, Mobilenumber } = shownTo(viewerId, memberId);
  const { DOB, GenderID, Gender, VESKStudentID } = member;
  return {
    ...cardFor(viewerId, member),
    ...(Profileinfo && { DOB, GenderID, Gender, VESKStudentID }),
    AboutMe: textIf(Aboutme, member.AboutMe),
    CountryName: textIf(Currentcountry, member.CountryName),
    CntryName: textIf(Currentcountry, member.CntryName),
    CITYNAME: textIf(Currentcountry, member.CITYNAME),
    PrimaryEmail: textIf(EmailID, member.PrimaryEmail),
    SecEmail: textIf(EmailID, member.SecEmail),
    ISDCode: textIf(Mobilenumber, member.ISDCode),
    MobNo: textIf(Mobilenumber, member.MobNo),
  };
}
