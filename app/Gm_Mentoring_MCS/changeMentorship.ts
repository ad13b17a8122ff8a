import { MentorListItem, type MentorshipState } from '../Gm_Mentoring_IS/mentoring';
import type { Parting } from '../Gm_Networking_IS/parting';
import { changeRows } from '../runtime/deeds/changeRows';
import { type Answer, AskForMentorship, EndMentorChat, MenteeReqResponse, type Mentorship } from './mentoring';

const noAnswer: Answer = { Isaccepted: false, Isrejected: false, Ismaybe: false };

/** Shows a change in every list at once, and undoes it if the server refuses. */
async function change(mentorship: Mentorship, State: MentorshipState, write: () => Promise<void>): Promise<void> {
  const become = (row: Mentorship): Mentorship | undefined => {
    // A mentee is listed only as long as there is a mentorship or a request. Mentors stay in the list of all mentors.
    if (State === 'none' && row.UserID !== row.MENTORID) return undefined;
    return { ...row, State, ISCOVSTARTED: State === 'accepted', ISCONVENDED: false };
  };
  const changed = (row: Mentorship) => {
    if (row.UserID !== mentorship.UserID) return row;
    // A mentee may also appear in the list of mentors.
    return row.MENTORID === mentorship.MENTORID ? become(row) : { ...row, StateAsMentee: State };
  };
  await changeRows(MentorListItem, changed, write);
}

async function respond({ MENTORID, UserID }: Mentorship, answer: Partial<Answer>, act: Parting = 'leave'): Promise<void> {
  await MenteeReqResponse(MENTORID, UserID === MENTORID ? undefined : UserID, { ...noAnswer, ...answer }, act);
}

// What a mentee can do
export const askMentor = (mentor: Mentorship, subjects: string[]) => change(mentor, 'asked', () => AskForMentorship(mentor.MENTORID, subjects));
export const withdrawMentorRequest = (mentor: Mentorship) => change(mentor, 'none', () => respond(mentor, { Ismaybe: true }, 'withdraw'));

// What a mentor can answer
export const acceptMentee = (mentee: Mentorship) => change(mentee, 'accepted', () => respond(mentee, { Isaccepted: true }));
export const rejectMentee = (mentee: Mentorship) => change(mentee, 'none', () => respond(mentee, { Isrejected: true }));
export const setMenteeAside = (mentee: Mentorship) => change(mentee, 'set aside', () => respond(mentee, {}));

/** Removes the other person from the member's mentors or mentees. */
export const endMentorship = (mentorship: Mentorship) => change(mentorship, 'none', () => respond(mentorship, { Ismaybe: true }));

/** Ends a conversation between mentor and mentee, and their mentorship with it. */
export function endConversation(ChatID: number, otherId: number): Promise<void> {
  const ended = { State: 'ended', ISCOVSTARTED: true, ISCONVENDED: true };
  return changeRows(
    MentorListItem,
    (row) => (row.UserID === otherId && row.State === 'accepted' ? { ...row, ...ended } : row),
    () => EndMentorChat(ChatID, otherId),
  );
}
