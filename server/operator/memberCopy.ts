import { extname } from 'node:path';
import { all, type Sql, sql } from '../database';
import { pictureMimetype } from '../files/fileTypes';
import { fileAddress } from '../files/storedFiles';
import { settings } from '../settings';
import type { Row } from './text';

const chosen = (list: string, id: Sql) => sql`ifnull((SELECT Name FROM Choice WHERE List = ${list} AND ID = ${id}), '')`;
const school = (id: Sql) => sql`ifnull((SELECT Name FROM School WHERE ID = ${id}), '')`;
const person = (id: Sql) => sql`ifnull((SELECT FName || ' ' || LName FROM Member WHERE ID = ${id}), '')`;
const group = (id: Sql) => sql`(SELECT Name FROM MemberGroup WHERE ID = ${id})`;
const picture = (id: Sql) => sql`ifnull((SELECT ${settings.address} || Address FROM Picture WHERE ID = ${id}), '')`;
const yesOrNo = (flag: Sql) => sql`iif(${flag}, 'yes', 'no')`;

/**
 * Everything that is stored about a member, with names that the member understands. Other people appear by name only: what they have
 * written to or about the member isn't included. Secrets, such as the password, aren't included either.
 */
export const copyOf = (id: number): Record<string, Row[]> => ({
  Account: all`
    SELECT PrimaryEmail AS "E-mail address", FName AS "First name", LName AS "Last name", SCHOOLNAME AS School, BatchName AS Year, ${chosen('Class', sql`LClassID`)} AS Class,
      VESKStudentID AS "Student ID", DOB AS "Date of birth", Gender, ISDCode || ' ' || MobNo AS "Mobile number", SecEmail AS "Second e-mail address",
      ${yesOrNo(sql`IsComSecEmail`)} AS "Prefers the second address", CountryName AS Country, CITYNAME AS City, Title AS "Job title", AboutMe AS "About me",
      ${picture(sql`ImgID`)} AS Picture, ${yesOrNo(sql`IsSubscribed`)} AS Newsletter, ${yesOrNo(sql`IsBlocked`)} AS "Blocked", CreatedOn AS Registered, UpdatedOn AS Changed
    FROM MemberDetails WHERE ID = ${id}`,
  Schools: all`
    SELECT ${school(sql`SchoolID`)} AS School, ${chosen('Batch', sql`BatchID`)} AS Year, ${chosen('Class', sql`ClassID`)} AS Class, Section, CreatedOn AS Added
    FROM SchoolEntry WHERE UserID = ${id}`,
  Studies: all`
    SELECT ${chosen('University', sql`UnivID`)} AS University, ${chosen('Qualification', sql`QlifyiID`)} AS Qualification, Specialization,
      ${chosen('StartYear', sql`StrtYrID`)} AS "From", ${chosen('EndYear', sql`EndYrID`)} AS "Until", CreatedOn AS Added
    FROM HigherEducation WHERE UserID = ${id}`,
  Jobs: all`
    SELECT EmpName AS Employer, JobTitle AS "Job title", ${chosen('EmpStatus', sql`EmpStatusID`)} AS Status, ${chosen('EmpType', sql`EmpTypeID`)} AS Type,
      ${chosen('EmpSector', sql`EmpSectorID`)} AS Sector, ${chosen('StartYear', sql`StrtYrID`)} AS "From", ${chosen('EndYear', sql`EndYrID`)} AS "Until", CreatedOn AS Added
    FROM Job WHERE UserID = ${id}`,
  'Employment status': all`
    SELECT ${chosen('EmpStatus', sql`EmpStatusID`)} AS Status, TotalYears AS "Years of experience", UpdatedOn AS Changed FROM EmploymentStatus WHERE UserID = ${id}`,
  Address: all`
    SELECT Address1 AS Address, Address2 AS "Second line", ifnull(City.Name, '') AS City, ifnull(Country.Name, '') AS Country, UpdatedOn AS Changed
    FROM Address LEFT JOIN City ON City.ID = CityID LEFT JOIN Country ON Country.ID = CountryID WHERE UserID = ${id}`,
  'Awards and certificates': all`
    SELECT Title, Achivement_Type AS Kind, Issue_by AS "Given by", RecivedDate AS "Received", Valid_From AS "Valid from", Valid_To AS "Valid until", CreatedOn AS Added
    FROM Achievement WHERE UserID = ${id}`,
  Documents: all<{ Key: string; Name: string; Sent: string }>`SELECT Key, Name, CreatedOn AS Sent FROM StoredFile WHERE OwnerID = ${id}`.map(
    ({ Key, Name, Sent }) => ({ Name, Document: settings.address + fileAddress(Key), Sent }),
  ),
  'Shown to others': all`
    SELECT iif(Iswidernetwork, 'Wider network', 'Own network') AS "To", ${yesOrNo(sql`Profilepic`)} AS Picture, ${yesOrNo(sql`Aboutme`)} AS "About me",
      ${yesOrNo(sql`Currentcountry`)} AS Country, ${yesOrNo(sql`Jobtitle`)} AS "Job title", ${yesOrNo(sql`EmailID`)} AS "E-mail address",
      ${yesOrNo(sql`Mobilenumber`)} AS "Mobile number", ${yesOrNo(sql`Profileinfo`)} AS "Profile information", ${yesOrNo(sql`Acheivements`)} AS Achievements, ${yesOrNo(sql`Address`)} AS Address
    FROM Privacy WHERE UserID = ${id}`,
  'Who may see or tag': all`
    SELECT iif(Act = 'see', 'See posts', 'Tag in posts') AS What, ${yesOrNo(sql`IsCloseNetwork`)} AS "Own network", ${yesOrNo(sql`IsSchoolNetwork`)} AS "School network",
      ${yesOrNo(sql`IsWiderNetwork`)} AS "Wider network"
    FROM PostAudience WHERE MemberID = ${id}`,
  Network: all`
    SELECT ${person(sql`OtherID`)} AS Name, iif(BlockedOn = '', State, 'blocked') AS State, iif(BlockedOn = '', ChangedOn, BlockedOn) AS Since
    FROM Relation WHERE MemberID = ${id} AND (State <> 'none' OR BlockedOn <> '')`,
  Groups: all`
    SELECT Name, State, ChangedOn AS Since, iif(FounderID = ${id}, About, '') AS "About the group", iif(FounderID = ${id}, ${picture(sql`PictureID`)}, '') AS Picture
    FROM Standing JOIN MemberGroup ON MemberGroup.ID = GroupID WHERE MemberID = ${id} AND State <> 'none'`,
  Posts: all`
    SELECT Content AS Text, iif(Audience = 'group', ${group(sql`AudienceID`)}, iif(Audience = 'school', ${school(sql`AudienceID`)}, 'Own network')) AS "For",
      ${picture(sql`PictureID`)} AS Picture, CreatedOn AS Written
    FROM Post WHERE MemberID = ${id}`,
  Comments: all`
    SELECT PostComment.Content AS Text, ${person(sql`Post.MemberID`)} AS "On a post by", PostComment.CreatedOn AS Written
    FROM PostComment JOIN Post ON Post.ID = PostID WHERE PostComment.MemberID = ${id}`,
  Likes: all`SELECT ${person(sql`Post.MemberID`)} AS "A post by", LikedOn AS "On" FROM PostLike JOIN Post ON Post.ID = PostID WHERE PostLike.MemberID = ${id}`,
  Messages: all`
    SELECT Content AS Text, ${person(sql`OtherID`)} AS "To", SentOn AS Sent
    FROM Message JOIN Correspondent ON Correspondent.ConversationID = Message.ConversationID AND MemberID = SenderID WHERE SenderID = ${id} ORDER BY ID`,
  Events: all`
    SELECT Event.Name AS Event, ${yesOrNo(sql`IsSaved`)} AS Saved, ${yesOrNo(sql`IsRegistered`)} AS Registered, Attendance.Name AS "As", Email AS "E-mail address",
      Mobile AS "Mobile number", RegisteredOn AS "Registered on"
    FROM Attendance JOIN Event ON Event.ID = EventID WHERE MemberID = ${id}`,
  'Application as a mentor': all`
    SELECT Status, Expertises AS Subjects, Summary AS "How to help", Phone AS "Mobile number", AppliedOn AS Applied, DecidedOn AS Decided FROM Mentor WHERE MemberID = ${id}`,
  // Mentees aren't told that a mentor has set their request aside.
  Mentors: all`
    SELECT ${person(sql`MentorID`)} AS Name, Expertises AS Subjects, iif(State = 'set aside', 'asked', State) AS State FROM Mentorship WHERE MenteeID = ${id}`,
  Mentees: all`SELECT ${person(sql`MenteeID`)} AS Name, State FROM Mentorship WHERE MentorID = ${id}`,
  Notifications: all`SELECT Module AS About, ${yesOrNo(sql`IsRead`)} AS "Read", CreatedOn AS Sent FROM Notification WHERE MemberID = ${id}`,
  Reports: all`
    SELECT ${person(sql`ReportedID`)} AS About, Reason, Description, CreatedOn AS Sent FROM MemberReport WHERE ReportedBy = ${id}
    UNION ALL SELECT ${group(sql`GroupID`)}, Reason, Description, CreatedOn FROM GroupReport WHERE ReportedBy = ${id}
    UNION ALL
    SELECT 'A post by ' || ${person(sql`Post.MemberID`)}, Reason, Description, PostReport.CreatedOn FROM PostReport JOIN Post ON Post.ID = PostID WHERE ReportedBy = ${id}`,
  'Requests for help': all`
    SELECT Message AS Text, FirstName AS "First name", Email AS "E-mail address", PhoneCode || ' ' || Phone AS "Telephone", CreatedOn AS Sent
    FROM HelpRequest WHERE MemberID = ${id}`,
  Feedback: all`SELECT Feedback, Comments, CreatedOn AS Sent FROM AppFeedback WHERE UserID = ${id}`,
  Phones: all`
    SELECT Manufacturer, Model, Platform, Version, SerialNo AS "Serial number", ${yesOrNo(sql`IsPushed`)} AS "Gets notifications", UpdatedOn AS "Last seen"
    FROM Device WHERE MemberID = ${id}`,
  'Accounts elsewhere': all`
    SELECT Provider, SocialID AS "Known there as", ifnull(FName || ' ' || LName, '') AS "Name there"
    FROM SocialAccount LEFT JOIN AppleName USING (SocialID) WHERE MemberID = ${id}`,
  'Logged in': all`SELECT UsedOn AS "Last day" FROM Session WHERE MemberID = ${id}`,
});

/** The pictures and documents whose addresses are in the copy. Each file is named after the end of its address. */
export function filesOf(id: number): { name: string; content: Buffer }[] {
  const pictures = all<{ Key: string; Content: string }>`
    SELECT Key, Content FROM Picture WHERE ID IN (
      SELECT PictureID FROM Member WHERE ID = ${id} UNION SELECT PictureID FROM Post WHERE MemberID = ${id} UNION SELECT PictureID FROM MemberGroup WHERE FounderID = ${id})`;
  const documents = all<{ Key: string; Name: string; Content: ArrayBuffer }>`SELECT Key, Name, Content FROM StoredFile WHERE OwnerID = ${id}`;
  return [
    ...pictures.map(({ Key, Content }) => {
      const content = Buffer.from(Content, 'base64');
      return { name: `${Key}.${/\w+$/.exec(pictureMimetype(content).replace('+xml', ''))}`, content };
    }),
    ...documents.map(({ Key, Name, Content }) => ({ name: `${Key}${extname(Name).replace(/[^\w.]/g, '')}`, content: Buffer.from(Content) })),
  ];
}
