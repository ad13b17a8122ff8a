import { ofAnyMember, ofCaller } from '../runtime/records/known';
import { boolean, list, long, lowerFirst, mandatory, picture, record, text } from '../runtime/records/record';
import { outcome } from '../runtime/records/reply';
import { replyOf } from '../runtime/records/replyRecords';
import { atMost, paragraph } from '../runtime/records/sizes';

/** The state of a mentorship, the same for mentor and mentee. A request that was set aside is still waiting for an answer. */
export type MentorshipState = 'none' | 'asked' | 'set aside' | 'accepted' | 'ended';

/** A mentor as a mentee sees them, or a mentee as the mentor does. */
export const MentorListItem = record('MentorListItem', {
  /** The member who is the mentor of the two. */
  MENTORID: long,
  /** The member in the row. */
  UserID: long,
  FName: text,
  LName: text,
  /** What the member does for a living. */
  Title: text,
  SCHOOLNAME: text,
  BadgeURL: picture,
  /** A mentor's subjects; for a mentee, the subjects they ask about. */
  EXPERTISE: text,
  IMAGEURL: picture,
  /** A `MentorshipState`. */
  State: text,
  /** The `MentorshipState` in the other direction, if the member also advises this mentor. */
  StateAsMentee: text,
  ISCONVENDED: boolean,
  ISCOVSTARTED: boolean,
});

export const UserMentorStatusItem = record('UserMentorStatusItem', { ISMENTOR: boolean, ISPENDING: boolean, ISREJECTED: boolean });
export const ExpertiseListItem = record('ExpertiseListItem', { EXPID: long, EXPHASHVALUES: text, EXPORIGINALNAME: text });

export const Datum = record('Datum', { ExpertiseList: list(ExpertiseListItem) });
export const Result = record('Result', { ...outcome, Data: Datum, MentorID: long, ConversationID: long }, lowerFirst);
/** The subjects that a mentor can choose. This is also the reply to every change. */
export const Expertise = replyOf('Expertise', Result);

export const Datum3 = record('Datum3', { UserMentorStatus: list(UserMentorStatusItem) });
export const Result3 = record('Result3', { ...outcome, Data: Datum3 }, lowerFirst);
export const GetUserMentorStatusResponse = replyOf('GetUserMentorStatusResponse', Result3);

export const Datum4 = record('Datum4', { MentorList: list(MentorListItem) });
export const Result4 = record('Result4', { ...outcome, Data: Datum4 }, lowerFirst);
export const Expertise2 = replyOf('Expertise2', Result4);

export const Datum5 = record('Datum5', { MenteeList: list(MentorListItem) });
export const Result5 = record('Result5', { ...outcome, Data: Datum5 }, lowerFirst);
export const Expertise3 = record('Expertise3', { Result: mandatory(Result5) }, lowerFirst);

export const Datum6 = record('Datum6', { MyMentorList: list(MentorListItem) });
export const Result6 = record('Result6', { ...outcome, Data: Datum6 }, lowerFirst);
export const GetMyMentorsResponse = replyOf('GetMyMentorsResponse', Result6);

/** An application to become a mentor, with the addresses of its documents, which have already been uploaded. */
export const PostCreateMentorReqRequest = record(
  'PostCreateMentorReqRequest',
  { Userid: ofCaller(long), Mentorphone: atMost(30, text), Summary: paragraph, Expertises: paragraph, Files: atMost(5, list(text)) },
  lowerFirst,
);
export const PostCreateMenteeReqRequest = record('PostCreateMenteeReqRequest', { MentorID: long, Userid: ofCaller(long), Expertises: paragraph }, lowerFirst);
/** If no answer is set, the request is set aside. `Ismaybe` ends the request or the mentorship. */
export const PostRespondMenteeReqRequest = record(
  'PostRespondMenteeReqRequest',
  { MentorID: long, Userid: ofAnyMember(long), Isaccepted: boolean, Isrejected: boolean, Ismaybe: boolean },
  lowerFirst,
);
export const PostStartMentorConversationRequest = record(
  'PostStartMentorConversationRequest',
  { ConversationWithID: long, CreatedBy: ofCaller(long) },
  lowerFirst,
);
export const PostReportMentorRequest = record(
  'PostReportMentorRequest',
  { ReportedUserID: long, ReasonID: long, ReasonDescp: paragraph, ReportedBy: ofCaller(long) },
  lowerFirst,
);
