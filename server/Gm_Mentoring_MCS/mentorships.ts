import { isFoundBy } from '../../app/Gm_Mentoring_MCS/isFoundBy';
import * as actions from '../../app/Gm_Mentoring_MCS/serverActions';
import { CallFailed } from '../../app/runtime/calls/serverCall';
import { answer } from '../calls/answer';
import { outcomeOf, success } from '../calls/replies';
import { searchedPage } from '../calls/steadyPages';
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
import { isSeenBy, showsTo } from '../community/people';
import { reportMember } from '../community/reports';
import { allSubjects } from '../community/subjects';
import { all, many, sql } from '../database';

const mentorRow = (memberId: number) => sql`
  SELECT Member.ID AS MENTORID, Member.ID AS UserID, Mentor.Expertises AS EXPERTISE, ifnull(State, 'none') AS State,
    ifnull((SELECT State FROM Mentorship AS Advised WHERE Advised.MentorID = ${memberId} AND Advised.MenteeID = Member.ID), 'none') AS StateAsMentee
  FROM Mentor JOIN Member ON Member.ID = Mentor.MemberID
  LEFT JOIN Mentorship ON MentorID = Member.ID AND MenteeID = ${memberId}`;

/** The member's own mentors first, then mentors they have asked, then all others. */
answer(actions.GetAllMentorList, ({ pgno, searchstring }, caller) => {
  const id = caller.memberId;
  const start = { Rank: 0, FName: '', LName: '', UserID: 0 };
  type Row = typeof start & Parameters<typeof isFoundBy>[1];
  const read = ({ Rank, FName, LName, UserID }: typeof start, count: number) => many<Row>`
    SELECT CASE State WHEN 'accepted' THEN 1 WHEN 'asked' THEN 2 WHEN 'set aside' THEN 2 ELSE 3 END AS Rank, FName, LName, Member.ID AS UserID,
      iif(${showsTo(id, sql`Jobtitle`)}, Title, '') AS Title, ifnull((SELECT Name FROM School WHERE ID = SchoolID), '') AS SCHOOLNAME, Mentor.Expertises AS EXPERTISE
    FROM Mentor JOIN Member ON Member.ID = Mentor.MemberID LEFT JOIN Mentorship ON MentorID = Member.ID AND MenteeID = ${id}
    WHERE Status = 'approved' AND Member.ID <> ${id} AND ${isSeenBy(id)} AND (Rank, FName, LName, Member.ID) > (${Rank}, ${FName}, ${LName}, ${UserID})
    ORDER BY Rank, FName, LName, Member.ID LIMIT ${count}`;
  const asked = { list: `mentors ${searchstring}`, page: pgno, size: actions.mentorsPerPage, start };
  const page = searchedPage(caller, asked, read, searchstring ? (mentor) => isFoundBy(searchstring, mentor) : undefined);
  const ids = JSON.stringify(page.map(({ UserID }) => UserID));
  const mentors = many<any>`${mentorRow(id)} JOIN json_each(${ids}) AS Chosen ON Chosen.value = Member.ID ORDER BY Chosen.key`;
  return { Response: success({ MentorList: mentorshipsSeenBy(id, mentors) }) };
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
