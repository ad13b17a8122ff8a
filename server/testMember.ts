import { run } from './database';

// A member with an entry in every table that members can have. Import this file before anything else creates rows.

/** The member's id, also used for all of her rows, and the name of everything else that can be chosen or found. */
export const her = 7_000_001;
export const name = String(her);
export const firstName = 'Vera';
/** Part of every text that only her friends may see, or nobody. */
export const secret = 'secret';

const friend = her + 1;

function add(table: string, row: Record<string, string | number>): void {
  const texts = [`INSERT INTO ${table} (${Object.keys(row)}) VALUES (`, ...Object.keys(row).slice(1).fill(', '), ')'];
  run(texts as unknown as TemplateStringsArray, ...Object.values(row));
}

const lists = ['Class', 'Batch', 'EmpSector', 'EmpStatus', 'EmpType', 'Qualification', 'University', 'StartYear', 'EndYear', 'Gender', 'ReportReason'];
for (const List of [...lists, 'Expertise']) add('Choice', { List, ID: her, Name: name });
add('Country', { ID: her, Name: name, CallCode: '+1', Iso2: 'ZZ' });
add('City', { ID: her, Name: name, CountryISO: 'ZZ' });
add('School', { ID: her, ShortName: name, Name: name });

const born = { DOB: '1980-05-14 00:00:00', MustChangePassword: 0 };
const told = { StudentID: secret, MobNo: secret, SecEmail: secret, Title: secret, AboutMe: secret };
add('Picture', { ID: her, Key: secret, Content: secret });
add('Member', { ID: her, UserName: `${secret}@example.org`, PasswordHash: secret, FName: firstName, LName: name, PictureID: her, ...born, ...told });
add('Member', { ID: friend, UserName: 'friend@example.org', PasswordHash: '', FName: 'Kofi', LName: 'Mensah', ...born });

const own = { ID: her, UserID: her };
const hidden = { Profilepic: 0, Aboutme: 0, Currentcountry: 0, Jobtitle: 0, EmailID: 0, Mobilenumber: 0, Profileinfo: 0, Acheivements: 0 };
add('Privacy', { ...own, Iswidernetwork: 1, ...hidden });
add('SchoolEntry', { ...own, Section: secret });
add('HigherEducation', { ...own, Specialization: secret });
add('Job', { ...own, EmpName: secret });
add('EmploymentStatus', own);
add('Address', { ...own, Address1: secret });
add('StoredFile', { ID: her, OwnerID: her, Key: secret, Name: secret, Mimetype: secret, Content: secret });
add('Achievement', { ...own, IsAward: 1, Title: secret, FileID: her });
add('Device', { Uuid: secret, MemberID: her });
add('Notification', { ID: her, MemberID: her, Content: secret });
add('AppFeedback', { ...own, Comments: secret });
add('MemberReport', { ID: her, ReportedBy: her, ReportedID: friend, Reason: secret });

add('Post', { ID: her, MemberID: her, Content: secret, Audience: 'close', AudienceID: her });
add('PostComment', { ID: her, PostID: her, MemberID: friend, Content: secret });
add('MemberGroup', { ID: her, Name: name, FounderID: her });
add('Standing', { GroupID: her, MemberID: her, State: 'administrator' });
add('Standing', { GroupID: her, MemberID: friend, State: 'asked' });
add('Post', { ID: her + 1, MemberID: her, Content: secret, Audience: 'group', AudienceID: her });

add('Conversation', { ID: her });
add('Correspondent', { ConversationID: her, MemberID: her, OtherID: friend });
add('Correspondent', { ConversationID: her, MemberID: friend, OtherID: her });
add('Message', { ID: her, ConversationID: her, SenderID: her, DraftID: secret, Content: secret });
add('Mentor', { MemberID: her, Status: 'approved', Phone: secret, Summary: secret, Expertises: name });
add('Mentorship', { MenteeID: friend, MentorID: her, State: 'asked' });

const past = '2020-05-14 00:00:00';
add('Event', { ID: her, Name: name, TimeZone: 'Europe/London', StartsOn: past, OverOn: past });
add('Attendance', { EventID: her, MemberID: her, IsRegistered: 1, Name: secret, Email: secret, Mobile: secret });

add('OneTimePassword', { MemberID: her, CodeHash: secret });
add('Session', { Hash: secret, MemberID: her });
add('KnownPhone', { ID: her, MemberID: her, Hash: secret });
add('SocialAccount', { Provider: name, SocialID: secret, MemberID: her });
add('HelpRequest', { ID: her, MemberID: her, Message: secret });
add('PostAudience', { MemberID: her, Act: 'tag', IsCloseNetwork: 0, IsSchoolNetwork: 0, IsWiderNetwork: 0 });
add('PostComment', { ID: her + 1, PostID: her, MemberID: her, Content: secret });
add('PostLike', { PostID: her, MemberID: her });
add('PostReport', { PostID: her + 1, ReportedBy: her, Reason: secret });
add('GroupReport', { ID: her, GroupID: her, ReportedBy: her, Reason: secret });
add('MentorFile', { MemberID: her, FileID: her });
