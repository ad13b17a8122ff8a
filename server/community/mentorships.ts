import type { MentorListItem, MentorshipState } from '../../app/Gm_Mentoring_IS/mentoring';
import type { Value } from '../../app/runtime/records/record';
import { Refused } from '../../app/runtime/records/reply';
import { demand } from '../calls/replies';
import { all, one, run } from '../database';
import { conversationOf, demandConversation } from './conversations';
import { notify, withdrawNotification } from './notifications';
import { nameOf, peopleSeenBy } from './people';
import { demandSight } from './relations';
import { demandSubjects } from './subjects';

const goesOn: MentorshipState[] = ['asked', 'set aside', 'accepted'];

function stateOf(mentorId: number, menteeId: number): MentorshipState {
  return one<{ State: MentorshipState }>`SELECT State FROM Mentorship WHERE MentorID = ${mentorId} AND MenteeID = ${menteeId}`?.State ?? 'none';
}

function change(mentorId: number, menteeId: number, state: MentorshipState): void {
  run`UPDATE Mentorship SET State = ${state}, ChangedOn = datetime('now') WHERE MentorID = ${mentorId} AND MenteeID = ${menteeId}`;
}

/** Asks a mentor for advice. The request appears among the mentor's mentees. */
export function askForMentorship(menteeId: number, mentorId: number, Expertises: string): void {
  demandSight(menteeId, mentorId);
  const mentor = one<{ Expertises: string }>`SELECT Expertises FROM Mentor WHERE MemberID = ${mentorId} AND Status = 'approved'`;
  demand(mentor, `${nameOf(mentorId)} is no longer a mentor.`);
  if (goesOn.includes(stateOf(mentorId, menteeId))) return;
  demand(!goesOn.includes(stateOf(menteeId, mentorId)), `${nameOf(mentorId)} would like your advice, so you can't ask for theirs.`);
  demandSubjects(Expertises, mentor.Expertises);
  run`
    INSERT INTO Mentorship (MenteeID, MentorID, State, Expertises) VALUES (${menteeId}, ${mentorId}, 'asked', ${Expertises})
    ON CONFLICT DO UPDATE SET State = excluded.State, Expertises = excluded.Expertises, ChangedOn = excluded.ChangedOn`;
  notify(mentorId, 'Mentoring', menteeId, `${nameOf(menteeId)} would like your advice.`, menteeId);
}

function demandRequest(mentorId: number, menteeId: number): void {
  demandSight(mentorId, menteeId);
  demand(goesOn.includes(stateOf(mentorId, menteeId)), `${nameOf(menteeId)}'s request is no longer open.`);
}

export function acceptMentee(mentorId: number, menteeId: number): void {
  demandRequest(mentorId, menteeId);
  if (stateOf(mentorId, menteeId) === 'accepted') return;
  change(mentorId, menteeId, 'accepted');
  conversationOf(mentorId, menteeId, true);
  withdrawNotification(mentorId, 'Mentoring', menteeId, menteeId);
  notify(menteeId, 'Mentoring', mentorId, `${nameOf(mentorId)} is now your mentor.`, mentorId);
}

function demandUnanswered(mentorId: number, menteeId: number): void {
  demandRequest(mentorId, menteeId);
  demand(stateOf(mentorId, menteeId) !== 'accepted', "You've already accepted this request.");
}

/** The mentor will decide later. For the mentee, the request is still pending. */
export function setAside(mentorId: number, menteeId: number): void {
  demandUnanswered(mentorId, menteeId);
  change(mentorId, menteeId, 'set aside');
}

export function rejectMentee(mentorId: number, menteeId: number): void {
  demandUnanswered(mentorId, menteeId);
  removeMentorship(mentorId, menteeId, mentorId);
}

export function withdrawRequest(mentorId: number, menteeId: number): void {
  // Look up the name only if it is needed: the mentor may have been deleted.
  if (stateOf(mentorId, menteeId) === 'accepted') throw new Refused(`${nameOf(mentorId)} is now your mentor.`);
  removeMentorship(mentorId, menteeId, menteeId);
}

/** Ends a mentorship or a request. The other person is notified, unless a mentee has only withdrawn a request. */
export function removeMentorship(mentorId: number, menteeId: number, actorId: number): void {
  const state = stateOf(mentorId, menteeId);
  change(mentorId, menteeId, 'none');
  withdrawNotification(mentorId, 'Mentoring', menteeId, menteeId);
  withdrawNotification(menteeId, 'Mentoring', mentorId, mentorId);
  const isByMentor = actorId === mentorId;
  const end = state === 'accepted' ? `is no longer your ${isByMentor ? 'mentor' : 'mentee'}` : 'has declined your request';
  if (state === 'accepted' || (isByMentor && goesOn.includes(state))) {
    notify(isByMentor ? menteeId : mentorId, 'Mentoring', actorId, `${nameOf(actorId)} ${end}.`, actorId);
  }
}

/** Ends all mentorships and requests of somebody who is no longer a mentor, and notifies the mentees. */
export function endMentorshipsOf(mentorId: number): void {
  const mentees = all<{ MenteeID: number; State: MentorshipState }>`SELECT MenteeID, State FROM Mentorship WHERE MentorID = ${mentorId}`;
  for (const { MenteeID, State } of mentees) {
    change(mentorId, MenteeID, 'none');
    withdrawNotification(mentorId, 'Mentoring', MenteeID, MenteeID);
    if (goesOn.includes(State)) notify(MenteeID, 'Mentoring', mentorId, `${nameOf(mentorId)} is no longer a mentor.`, mentorId);
  }
}

/** Returns which of the two is the mentor; `undefined` if neither is. */
function mentorAmong(memberId: number, otherId: number): number | undefined {
  return [memberId, otherId].find((id) => stateOf(id, id === memberId ? otherId : memberId) === 'accepted');
}

export function mentorConversation(memberId: number, otherId: number): number {
  demandSight(memberId, otherId);
  demand(mentorAmong(memberId, otherId), 'You can talk here once the mentor has accepted.');
  return conversationOf(memberId, otherId, true);
}

/** Ends a conversation: neither of the two can write any more, but both can still read the messages. */
export function endMentorConversation(memberId: number, conversationId: number): void {
  const { OtherID, IsMentor, EndedOn } = demandConversation(memberId, conversationId);
  demand(IsMentor, 'Only conversations between mentors and mentees can end.');
  if (EndedOn) return;
  const mentorId = mentorAmong(memberId, OtherID) ?? 0;
  change(mentorId, mentorId === memberId ? OtherID : memberId, 'ended');
  notify(OtherID, 'Mentoring', memberId, `${nameOf(memberId)} has ended your conversation.`, memberId);
}

type Row = Pick<Value<typeof MentorListItem>, 'MENTORID' | 'UserID' | 'EXPERTISE'> & { State: MentorshipState };

/** Mentors or mentees, as far as the viewer may see them. */
export function mentorshipsSeenBy(viewerId: number, rows: Row[]) {
  const ids = rows.map(({ UserID }) => UserID);
  const people = new Map(peopleSeenBy(viewerId, ids).map((person) => [person.ID, person]));
  return rows.flatMap((row) => {
    const person = people.get(row.UserID);
    if (!person) return [];
    const { FName, LName, Title, SCHOOLNAME, BadgeURL, IMAGEBINARY: IMAGEURL } = person;
    const ISCONVENDED = row.State === 'ended';
    // Keep the spread objects last: with fields after a spread, this takes ten times as long.
    return [{ FName, LName, Title, SCHOOLNAME, BadgeURL, IMAGEURL, ISCONVENDED, ISCOVSTARTED: ISCONVENDED || row.State === 'accepted', ...row }];
  });
}
