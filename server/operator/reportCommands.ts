import { deleteGroup, emptyGroup } from '../community/groups';
import { all, inTransaction, one, run } from '../database';
import { Mistake } from '../mistakes';
import type { Command } from './command';
import type { Row } from './text';

/** Commands to read reports and messages from members, and to delete groups and posts that break the rules. */
export const reportCommands: Record<string, Command> = {
  reports: {
    does: 'lists the members, groups and posts that have been reported, and why, the latest first',
    run: () => all`
      SELECT Report.CreatedOn AS "Sent (UTC)", Reporter.UserName AS "From", About, Reason, Description
      FROM (
        SELECT MemberReport.CreatedOn, ReportedBy, UserName AS About, Reason, Description FROM MemberReport JOIN Member ON Member.ID = ReportedID
        UNION ALL
        SELECT GroupReport.CreatedOn, ReportedBy, 'group ' || GroupID || ' of ' || UserName || ', ' || Name, Reason, Description
        FROM GroupReport JOIN MemberGroup ON MemberGroup.ID = GroupID JOIN Member ON Member.ID = FounderID
        UNION ALL
        SELECT PostReport.CreatedOn, ReportedBy, 'post ' || PostID || ' of ' || UserName || ', ' || Content, Reason, Description
        FROM PostReport JOIN Post ON Post.ID = PostID JOIN Member ON Member.ID = Post.MemberID) AS Report
      JOIN Member AS Reporter ON Reporter.ID = ReportedBy
      ORDER BY Report.CreatedOn DESC`,
  },
  'group delete': { parameters: ['<id>'], does: 'deletes a group that members have reported', run: removeGroup },
  'post delete': { parameters: ['<id>'], does: 'deletes a post that members have reported', run: removePost },
  'help-requests': {
    does: 'shows who asks for help, the latest first',
    run: () => all`
      SELECT HelpRequest.CreatedOn AS "Sent (UTC)", ifnull(UserName, '') AS "From", FirstName AS Name, Email AS "Reply to", PhoneCode || ' ' || Phone AS Telephone, Message
      FROM HelpRequest LEFT JOIN Member ON Member.ID = MemberID ORDER BY HelpRequest.ID DESC`,
  },
  feedback: {
    does: 'shows what members say about the app, the latest first',
    run: () => all`
      SELECT AppFeedback.CreatedOn AS "Sent (UTC)", ifnull(Member.UserName, '') AS "From", Feedback, Comments
      FROM AppFeedback LEFT JOIN Member ON Member.ID = UserID ORDER BY AppFeedback.ID DESC`,
  },
};

async function removeGroup(id = ''): Promise<Row[]> {
  const group = one<Row>`SELECT ID, Name, 'deleted' AS State FROM MemberGroup WHERE ID = ${id}`;
  if (!group) throw new Mistake(`There is no group ${id}.`);
  await emptyGroup(Number(id));
  inTransaction(() => deleteGroup(Number(id)));
  return [group];
}

function removePost(id = ''): Row[] {
  const posts = run<Row>`DELETE FROM Post WHERE ID = ${id} RETURNING ID, 'deleted' AS State, Content AS Text`;
  if (!posts.length) throw new Mistake(`There is no post ${id}.`);
  return posts;
}
