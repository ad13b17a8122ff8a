import { run } from './database';

// A member with a row in every table about members. Import this file before anything else creates rows: later rows then get ids as large as
// hers, which can't be mistaken for other numbers.

/** The member's id. Her rows have the same one. */
export const herId = 7_000_001;
/** The name of everything that can be searched for or chosen. */
export const name = String(herId);
/** Her first name. Use it for every text that everyone may read, except people whom she has blocked. */
export const firstName = 'Vera';
/** Part of every text that strangers must not see. */
export const secret = 'secret';

const friend = herId + 1;

function add(table: string, row: Record<string, string | number>): void {
  const texts = [`INSERT INTO ${table} (${Object.keys(row)}) VALUES (`, ...Object.keys(row).slice(1).fill(', '), ')'];
  run(texts as unknown as TemplateStringsArray, ...Object.values(row));
}

const lists = ['Class', 'Batch', 'EmpSector', 'EmpStatus', 'EmpType', 'Qualification', 'University', 'StartYear', 'EndYear', 'Gender', 'ReportReason'];
for (const List of [...lists, 'Expertise']) add('Choice', { List, ID: herId, Name: name });
add('Country', { ID: herId, Name: name, CallCode: '+1', Iso2: 'ZZ' });
add('City', { ID: herId, Name: name, CountryISO: 'ZZ' });
add('School', { ID: herId, ShortName: name, Name: name });

const born = { DOB: '1980-05-14 00:00:00', MustChangePassword: 0 };
const told = { StudentID: secret, MobNo: secret, SecEmail: secret, Title: secret, AboutMe: secret };
add('Picture', { ID: herId, Key: secret, Content: secret });
add('Member', { ID: herId, UserName: `${secret}@example.org`, PasswordHash: secret, FName: firstName, LName: name, PictureID: herId, ...born, ...told });
add('Member', { ID: friend, UserName: 'friend@example.org', PasswordHash: '', FName: 'Kofi', LName: 'Mensah', ...born });

const own = { ID: herId, UserID: herId };
const hidden = { Profilepic: 0, Aboutme: 0, Currentcountry: 0, Jobtitle: 0, EmailID: 0, Mobilenumber: 0, Profileinfo: 0, Acheivements: 0 };
add('Privacy', { ...own, Iswidernetwork: 1, ...hidden });
add('SchoolEntry', { ...own, Section: secret });
add('HigherEducation', { ...own, Specialization: secret });
add('Job', { ...own, EmpName: secret });
add('EmploymentStatus', own);
add('Address', { ...own, Address1: secret });
add('StoredFile', { ID: herId, OwnerID: herId, Key: secret, Name: secret, Mimetype: secret, Content: secret });
add('Achievement', { ...own, IsAward: 1, Title: secret, FileID: herId });
add('Device', { Uuid: secret, MemberID: herId });
add('Notification', { ID: herId, MemberID: herId, Content: secret });
add('AppFeedback', { ...own, Comments: secret });
add('MemberReport', { ID: herId, ReportedBy: herId, ReportedID: friend, Reason: secret });

add('Post', { ID: herId, MemberID: herId, Content: secret, Audience: 'close', AudienceID: herId });
add('PostComment', { ID: herId, PostID: herId, MemberID: friend, Content: secret });
add('MemberGroup', { ID: herId, Name: name, FounderID: herId });
add('Standing', { GroupID: herId, MemberID: herId, State: 'administrator' });
add('Standing', { GroupID: herId, MemberID: friend, State: 'asked' });
add('Post', { ID: herId + 1, MemberID: herId, Content: secret, Audience: 'group', AudienceID: herId });

add('Conversation', { ID: herId });
add('Correspondent', { ConversationID: herId, MemberID: herId, OtherID: friend });
add('Correspondent', { ConversationID: herId, MemberID: friend, OtherID: herId });
add('Message', { ID: herId, ConversationID: herId, SenderID: herId, DraftID: secret, Content: secret });
add('Mentor', { MemberID: herId, Status: 'approved', Phone: secret, Summary: secret, Expertises: name });
add('Mentorship', { MenteeID: friend, MentorID: herId, State: 'asked' });

const past = '2020-05-14 00:00:00';
add('Event', { ID: herId, Name: name, TimeZone: 'Europe/London', StartsOn: past, OverOn: past });
add('Attendance', { EventID: herId, MemberID: herId, IsRegistered: 1, Name: secret, Email: secret, Mobile: secret });

add('OneTimePassword', { MemberID: herId, CodeHash: secret });
add('Session', { Hash: secret, MemberID: herId });
add('KnownPhone', { ID: herId, MemberID: herId, Hash: secret });
add('SocialAccount', { Provider: name, SocialID: secret, MemberID: herId });
add('HelpRequest', { ID: herId, MemberID: herId, Message: secret });
add('PostAudience', { MemberID: herId, Act: 'tag', IsCloseNetwork: 0, IsSchoolNetwork: 0, IsWiderNetwork: 0 });
add('PostComment', { ID: herId + 1, PostID: herId, MemberID: herId, Content: secret });
add('PostLike', { PostID: herId, MemberID: herId });
add('PostReport', { PostID: herId + 1, ReportedBy: herId, Reason: secret });
add('GroupReport', { ID: herId, GroupID: herId, ReportedBy: herId, Reason: secret });
add('MentorFile', { MemberID: herId, FileID: herId });
