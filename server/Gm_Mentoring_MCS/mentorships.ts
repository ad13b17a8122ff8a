import { isFoundBy } from '../../app/Gm_Mentoring_MCS/isFoundBy';
import * as actions from '../../app/Gm_Mentoring_MCS/serverActions';
import { CallFailed } from '../../app/runtime/calls/serverCall';
import { answer } from '../calls/answer';
import { outcomeOf, success } from '../calls/replies';
import { fitting, pageFor } from '../calls/steadyPages';
import {
  acceptMentee,
  askForMentorship,
  endMentorConversation,
  mentorConversation,
  mentorshipsSeenBy,
  rejectMentee,
  removeMentorship,
  setAside,
  withdrawRequest,
} from '../community/mentorships';
import { isSeenBy } from '../community/people';
import { reportMember } from '../community/reports';
import { allSubjects } from '../community/subjects';
import { all, many, sql } from '../database';

const mentorRow = (memberId: number) => sql`
  SELECT Member.ID AS MENTORID, Member.ID AS UserID, Mentor.Expertises AS EXPERTISE, ifnull(State, 'none') AS State,
    ifnull((SELECT State FROM Mentorship AS Advised WHERE Advised.MentorID = ${memberId} AND Advised.MenteeID = Member.ID), 'none') AS StateAsMentee
  FROM Mentor JOIN Member ON Member.ID = Mentor.MemberID
  LEFT JOIN Mentorship ON MentorID = Member.ID AND MenteeID = ${memberId}`;

type Sought = Parameters<typeof isFoundBy>[1];

const firstPosition = { Rank: 0, FName: '', LName: '', UserID: 0 };

/** The member's own mentors first, then mentors they have asked, then all others. */
answer(actions.GetAllMentorList, ({ pgno, searchstring }, caller) => {
  const id = caller.memberId;
  const size = actions.mentorsPerPage;
  const described = searchstring
    ? sql`Title, ifnull((SELECT Name FROM School WHERE School.ID = SchoolID), '') AS SCHOOLNAME, Mentor.Expertises AS EXPERTISE`
    : sql`'' AS Title, '' AS SCHOOLNAME, '' AS EXPERTISE`;
  const read = ({ Rank, FName, LName, UserID }: typeof firstPosition) => {
    const found = (most: number) =>
      many<typeof firstPosition & Sought>`
      SELECT CASE State WHEN 'accepted' THEN 1 WHEN 'asked' THEN 2 WHEN 'set aside' THEN 2 ELSE 3 END AS Rank, FName, LName, Member.ID AS UserID, ${described}
      FROM Mentor JOIN Member ON Member.ID = Mentor.MemberID LEFT JOIN Mentorship ON MentorID = Member.ID AND MenteeID = ${id}
      WHERE Status = 'approved' AND Member.ID <> ${id} AND ${isSeenBy(id)} AND (Rank, FName, LName, Member.ID) > (${Rank}, ${FName}, ${LName}, ${UserID})
      ORDER BY Rank, FName, LName, Member.ID LIMIT ${most}`.filter((mentor) => isFoundBy(searchstring, mentor));
    // If the first rows contain too few matches, a second query looks through all mentors. Full records are read only for matches.
    const first = found(searchstring ? 2 * size : size);
    const next = (searchstring && first.length < size ? found(-1) : first).slice(0, size);
    const ids = JSON.stringify(next.map((mentor) => mentor.UserID));
    const mentors = many<any>`${mentorRow(id)} JOIN json_each(${ids}) AS Chosen ON Chosen.value = Member.ID ORDER BY Chosen.key`;
    return mentorshipsSeenBy(id, mentors).map((mentor, place) => ({ ...mentor, Rank: next[place]!.Rank }));
  };
  const page = pageFor(caller, { list: `mentors ${searchstring}`, page: pgno, size, start: firstPosition }, (after, skipped) =>
    fitting(after, skipped + size, read, (mentor) => isFoundBy(searchstring, mentor)).slice(skipped),
  );
  return { Response: success({ MentorList: page }) };
});

answer(actions.GetMyMentor, (_, caller) => {
  const mentors = all<any>`${mentorRow(caller.memberId)} WHERE State IN ('accepted', 'ended') ORDER BY State, ChangedOn DESC, Member.ID`;
  return { Response: success({ MyMentorList: mentorshipsSeenBy(caller.memberId, mentors) }) };
});

/** Unanswered requests first, ended conversations last. */
answer(actions.GetMyMenteesList, (_, caller) => {
  const mentees = all<any>`
    SELECT MentorID AS MENTORID, MenteeID AS UserID, Expertises AS EXPERTISE, State FROM Mentorship WHERE MentorID = ${caller.memberId} AND State <> 'none'
    ORDER BY CASE State WHEN 'asked' THEN 1 WHEN 'set aside' THEN 2 WHEN 'accepted' THEN 3 ELSE 4 END, ChangedOn DESC, MenteeID`;
  return { Response: success({ MenteeList: mentorshipsSeenBy(caller.memberId, mentees) }) };
});

answer(actions.GetExpertiseList, () => ({
  Response: success({ ExpertiseList: allSubjects().map(({ ID, Name }) => ({ EXPID: ID, EXPORIGINALNAME: Name })) }),
}));

answer(actions.AskForMentorShipReq, ({ Request: { MentorID, Expertises } }, caller) => ({
  Response: outcomeOf(() => askForMentorship(caller.memberId, MentorID, Expertises)),
}));

/** Only the mentor can accept or decline. Either side can end a request or a mentorship. */
answer(actions.MenteeReqRespond, ({ Request: { MentorID, Userid, Isaccepted, Isrejected, Ismaybe }, Act }, caller) => {
  if ([Isaccepted, Isrejected, Ismaybe].filter(Boolean).length > 1) throw new CallFailed('malformed', 'A request has one answer');
  const isByMentee = Ismaybe && caller.memberId === Userid;
  caller.mustBe(isByMentee ? Userid : MentorID);
  const end = Act === 'withdraw' ? withdrawRequest : removeMentorship;
  const respond = Isaccepted ? acceptMentee : Isrejected ? rejectMentee : Ismaybe ? end : setAside;
  return { Response: outcomeOf(() => respond(MentorID, Userid, caller.memberId)) };
});

answer(actions.StartConversation, ({ Request: { ConversationWithID } }, caller) => {
  let ConversationID = 0;
  const { Result } = outcomeOf(() => {
    ConversationID = mentorConversation(caller.memberId, ConversationWithID);
  });
  return { Response: { Result: { ...Result, ConversationID } } };
});

answer(actions.EndMentorChat, ({ chatid }, caller) => ({ Response: outcomeOf(() => endMentorConversation(caller.memberId, Number(chatid))) }));

answer(actions.ReportMentor, ({ Request: { ReportedUserID, ReasonID, ReasonDescp } }, caller) => ({
  Response: outcomeOf(() => reportMember(caller.memberId, ReportedUserID, ReasonID, ReasonDescp)),
}));
