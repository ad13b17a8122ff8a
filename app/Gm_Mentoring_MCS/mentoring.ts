import { changeInList } from '../Gm_Chat_MCS/chats';
import { mentoringWith } from '../Gm_Chat_MCS/outbox';
import { ExpertiseListItem, MentorListItem, type PostRespondMenteeReqRequest, UserMentorStatusItem } from '../Gm_Mentoring_IS/mentoring';
import type { Parting } from '../Gm_Networking_IS/parting';
import type { Report } from '../Gm_Networking_MCS/reports';
import { ask, call } from '../runtime/calls/call';
import { type DeedOptions, perform, reloadAfter } from '../runtime/deeds/deeds';
import type { Question } from '../runtime/questions/answer';
import type { SearchableQuestion } from '../runtime/questions/list';
import { list, type Value } from '../runtime/records/record';
import { isFoundBy } from './isFoundBy';
import * as server from './serverActions';
import { subjectsToText } from './subjects';

/** A mentor or mentee, as all lists on the phone store them. */
export type Mentorship = Value<typeof MentorListItem>;
type Subject = Value<typeof ExpertiseListItem>;
type MentorStatus = Value<typeof UserMentorStatusItem>;
/** The mentor has yet to say yes or no. */
export const isUnanswered = ({ State }: Mentorship) => State === 'asked' || State === 'set aside';
export type Answer = Pick<Value<typeof PostRespondMenteeReqRequest>, 'Isaccepted' | 'Isrejected' | 'Ismaybe'>;

export async function GetAllMentors(page: number, searchstring = ''): Promise<Mentorship[]> {
  return (await ask(server.GetAllMentorList, { pgno: String(page), searchstring })).MentorList;
}

export async function GetMyMentors(): Promise<Mentorship[]> {
  return (await ask(server.GetMyMentor)).MyMentorList;
}

/** Unanswered requests first. */
export async function GetMyMentees(): Promise<Mentorship[]> {
  return (await ask(server.GetMyMenteesList)).MenteeList;
}

/** All subjects that a mentor can choose. */
export async function GetExpertiseList(): Promise<Subject[]> {
  return (await ask(server.GetExpertiseList)).ExpertiseList;
}

export async function GetUsersMentorStatus(): Promise<MentorStatus> {
  return (await ask(server.GetUsersMentorStatus)).UserMentorStatus[0]!;
}

export async function AskForMentorship(MentorID: number, subjects: string[]): Promise<void> {
  await perform(server.AskForMentorShipReq, { Request: { MentorID, Expertises: subjectsToText(subjects) } }, { lane: mentoringWith(MentorID) });
}

/** Sends a mentor's answer, or ends the mentorship for either side. Without `menteeId`, the signed-in member is the mentee. */
export async function MenteeReqResponse(MentorID: number, menteeId: number | undefined, answer: Answer, Act: Parting): Promise<void> {
  await perform(server.MenteeReqRespond, { Request: { MentorID, Userid: menteeId, ...answer }, Act }, { lane: mentoringWith(menteeId ?? MentorID) });
}

/** Returns the id of the conversation with a mentor or mentee. */
export async function StartMentorChat(ConversationWithID: number): Promise<number> {
  return (await call(server.StartConversation, { Request: { ConversationWithID } })).ConversationID;
}

export async function EndMentorChat(ChatID: number, otherId: number): Promise<void> {
  await perform(server.EndMentorChat, { chatid: String(ChatID) }, { lane: mentoringWith(otherId) });
}

reloadAfter(server.EndMentorChat, ({ chatid }) => changeInList(Number(chatid), { IsConvEnded: true }));

export async function ReportMentor(ReportedUserID: number, report: Report, deed: DeedOptions): Promise<void> {
  await perform(server.ReportMentor, { Request: { ...report, ReportedUserID } }, deed);
}

const mentorshipList = {
  row: MentorListItem,
  key: 'UserID',
  fits: (person: Mentorship, searchText: string) => isFoundBy(searchText, person),
} as const;

/** Every mentor who can be asked for advice. */
export const allMentors: SearchableQuestion<Mentorship> = {
  ...mentorshipList,
  name: 'all mentors',
  ask: GetAllMentors,
  pageSize: server.mentorsPerPage,
  find: (searchText, page) => GetAllMentors(page, searchText),
};
export const myMentors: SearchableQuestion<Mentorship> = { ...mentorshipList, name: 'my mentors', ask: GetMyMentors, isOnePage: true, isLive: true };
export const myMentees: SearchableQuestion<Mentorship> = { ...mentorshipList, name: 'my mentees', ask: GetMyMentees, isOnePage: true, isLive: true };

export const subjectsOfMentors: Question<Subject[]> = { name: 'subjects of mentors', kind: list(ExpertiseListItem), ask: GetExpertiseList };

/** Whether the signed-in member is a mentor or has applied to be one. */
export const mentorStatus: Question<MentorStatus> = { name: 'mentor status', kind: UserMentorStatusItem, ask: GetUsersMentorStatus };
