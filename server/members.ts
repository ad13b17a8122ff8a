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

/** What a member shows to somebody: to his own network one thing, to the wider one, guests included, another. */
export function shownTo(viewerId: number, memberId: number): Choices {
  if (viewerId === memberId) return everything;
  const choices = one<Choices>`
    SELECT * FROM Privacy WHERE UserID = ${memberId}
      AND Iswidernetwork = NOT EXISTS (SELECT 1 FROM Connection WHERE MemberID = ${memberId} AND OtherID = ${viewerId})`;
  return choices ?? everything;
}

/** The details as somebody may see them. Nobody can tell a text that is hidden from one that was never written. */
export function detailsFor(viewerId: number, member: MemberDetails): MemberDetails {
  if (member.ID === viewerId) return member;
  const choices = shownTo(viewerId, member.ID!);
  const textIf = (isShown: boolean | undefined, text: string | undefined) => (isShown && text) || '-';
  const { ID, UserID, FName, LName, SCHOOLNAME, SchoolName2, BatchName } = member;
  const card = {
    ...{ ID, UserID, FName, LName, SCHOOLNAME, SchoolName2, BatchName },
    Title: textIf(choices.Jobtitle, member.Title),
    IMAGEBINARY: choices.Profilepic ? member.IMAGEBINARY : '',
  };
  if (!viewerId) return card;
  const { DOB, GenderID, Gender, VESKStudentID } = member;
  return {
    ...card,
    ...(choices.Profileinfo && { DOB, GenderID, Gender, VESKStudentID }),
    AboutMe: textIf(choices.Aboutme, member.AboutMe),
    CountryName: textIf(choices.Currentcountry, member.CountryName),
    CntryName: textIf(choices.Currentcountry, member.CntryName),
    CITYNAME: textIf(choices.Currentcountry, member.CITYNAME),
    PrimaryEmail: textIf(choices.EmailID, member.PrimaryEmail),
    SecEmail: textIf(choices.EmailID, member.SecEmail),
    ISDCode: textIf(choices.Mobilenumber, member.ISDCode),
    MobNo: textIf(choices.Mobilenumber, member.MobNo),
  };
}
