import { MentorListItem, type MentorshipState } from '../Gm_Mentoring_IS/mentoring';
import type { Parting } from '../Gm_Networking_IS/parting';
import { changeRows } from '../runtime/deeds/changeRows';
import { type Answer, AskForMentorship, EndMentorChat, MenteeReqResponse, type Mentorship } from './mentoring';

const noAnswer: Answer = { Isaccepted: false, Isrejected: false, Ismaybe: false };

/** Every list shows at once what a tap does, and the former state when the server refuses. */
async function change(mentorship: Mentorship, State: MentorshipState, write: () => Promise<void>): Promise<void> {
  const become = (row: Mentorship): Mentorship | undefined => {
    // A mentee is in the mentor's list for what is between them alone.
    if (State === 'none' && row.UserID !== row.MENTORID) return undefined;
    return { ...row, State, ISCOVSTARTED: State === 'accepted', ISCONVENDED: false };
  };
  const changed = (row: Mentorship) => {
    if (row.UserID !== mentorship.UserID) return row;
    // Whom one advises may be in the list of mentors too.
    return row.MENTORID === mentorship.MENTORID ? become(row) : { ...row, StateAsMentee: State };
  };
  await changeRows(MentorListItem, changed, write);
}

async function respond({ MENTORID, UserID }: Mentorship, answer: Partial<Answer>, act: Parting = 'leave'): Promise<void> {
  await MenteeReqResponse(MENTORID, UserID === MENTORID ? undefined : UserID, { ...noAnswer, ...answer }, act);
}

// What a member does about a mentor.
export const askMentor = (mentor: Mentorship, subjects: string[]) => change(mentor, 'asked', () => AskForMentorship(mentor.MENTORID, subjects));
export const withdrawMentorRequest = (mentor: Mentorship) => change(mentor, 'none', () => respond(mentor, { Ismaybe: true }, 'withdraw'));

// What a mentor answers.
export const acceptMentee = (mentee: Mentorship) => change(mentee, 'accepted', () => respond(mentee, { Isaccepted: true }));
export const rejectMentee = (mentee: Mentorship) => change(mentee, 'none', () => respond(mentee, { Isrejected: true }));
export const setMenteeAside = (mentee: Mentorship) => change(mentee, 'set aside', () => respond(mentee, {}));

/** Takes a mentor or a mentee out of the own ones. */
export const partFrom = (mentorship: Mentorship) => change(mentorship, 'none', () => respond(mentorship, { Ismaybe: true }));

/** Ends the conversation with a mentor or a mentee, and with it what is between the two. */
export function endConversation(ChatID: number, otherId: number): Promise<void> {
  const ended = { State: 'ended', ISCOVSTARTED: true, ISCONVENDED: true };
  return changeRows(
    MentorListItem,
    (row) => (row.UserID === otherId && row.State === 'accepted' ? { ...row, ...ended } : row),
    () => EndMentorChat(ChatID),
  );
}
