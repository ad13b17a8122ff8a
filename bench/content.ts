import { inTransaction, one, run } from '../server/database';
import { miraId } from '../server/demo/members';

/** A member who has just joined and has no connections. The password is the same as the demo members'. */
export const newcomerUserName = 'newcomer@benchmark.example';

/** A group with thousands of members, including Mira. */
export const largeGroupId = 1000;

/** Adds large numbers of members, groups, posts and so on to the demo content, to measure the server's speed. */
export function fillForBenchmark({
  members,
  groups,
  posts,
  events,
  mentors,
  chats,
  messages,
}: Record<'members' | 'groups' | 'posts' | 'events' | 'mentors' | 'chats' | 'messages', number>): void {
  const { Known } = one<{ Known: number }>`SELECT max(ID) AS Known FROM Member`!;
  inTransaction(() => {
    run`
      WITH RECURSIVE Number AS (SELECT 0 AS N UNION ALL SELECT N + 1 FROM Number WHERE N + 1 < ${members})
      INSERT INTO Member (UserName, PasswordHash, MustChangePassword, FName, LName, DOB, CountryID, CityID, SchoolID, BatchID, ClassID, Title, AboutMe)
      SELECT 'member' || N || '@benchmark.example', '', 0, First.FName, Last.LName, First.DOB, Last.CountryID, Last.CityID, First.SchoolID, First.BatchID,
        First.ClassID, Last.Title, Last.AboutMe
      FROM Number
      JOIN Member AS First ON First.ID = 1 + N % ${Known}
      JOIN Member AS Last ON Last.ID = 1 + N / ${Known} % ${Known}`;
    // Each member is connected to the ten before and the ten after.
    run`
      WITH RECURSIVE Step AS (SELECT -10 AS N UNION ALL SELECT N + 1 FROM Step WHERE N < 10)
      INSERT OR IGNORE INTO Relation (MemberID, OtherID, State)
      SELECT One.ID, Other.ID, 'connected' FROM Member AS One CROSS JOIN Step JOIN Member AS Other ON Other.ID = One.ID + N
      WHERE N <> 0 AND max(One.ID, Other.ID) > ${Known}`;
    // Every hundredth group has 5000 members, the others have fifty.
    run`
      WITH RECURSIVE Number AS (SELECT 0 AS N UNION ALL SELECT N + 1 FROM Number WHERE N + 1 < ${groups})
      INSERT INTO MemberGroup (Name, About, PictureID, IsOpen, FounderID)
      SELECT 'Group ' || N, About, PictureID, IsOpen, 1 + N * ${Math.floor(members / groups)} FROM Number JOIN MemberGroup AS Old ON Old.ID = 1 + N % 14`;
    run`
      INSERT INTO Standing (GroupID, MemberID, State)
      SELECT MemberGroup.ID, Member.ID, iif(Member.ID = FounderID, 'administrator', 'member')
      FROM MemberGroup JOIN Member ON Member.ID BETWEEN FounderID AND FounderID + iif(MemberGroup.ID % 100, 50, 5000) WHERE MemberCount = 0`;
    run`
      WITH RECURSIVE Number AS (SELECT 0 AS N UNION ALL SELECT N + 1 FROM Number WHERE N + 1 < ${posts})
      INSERT INTO Post (MemberID, Content, CreatedOn, Audience, AudienceID)
      SELECT Member.ID, 'Post number ' || N, datetime('now', '-' || (${posts} - N) || ' minutes'),
        CASE N % 3 WHEN 0 THEN 'close' WHEN 1 THEN 'school' ELSE 'group' END, CASE N % 3 WHEN 0 THEN Member.ID WHEN 1 THEN SchoolID ELSE 1 + N % ${groups} END
      FROM Number JOIN Member ON Member.ID = 1 + N * 7 % ${Known + members}`;
    run`INSERT OR IGNORE INTO PostLike (PostID, MemberID) SELECT Post.ID, Member.ID FROM Post JOIN Member ON Member.ID BETWEEN Post.ID % 1000 + 1 AND Post.ID % 1000 + iif(Post.ID % 100, 3, 300)`;
    run`INSERT INTO PostComment (PostID, MemberID, Content) SELECT ID, MemberID, 'Good to hear from you!' FROM Post`;
    // Mira, who is used for the measurements, has two thousand friends, three hundred requests to connect and three hundred groups.
    run`
      INSERT OR IGNORE INTO Relation (MemberID, OtherID, State)
      SELECT iif(Way, 1, ID), iif(Way, ID, 1), 'connected' FROM Member JOIN (SELECT 0 AS Way UNION ALL SELECT 1) WHERE ID > ${Known} AND ID % 10 = 0 AND ID <= ${Known} + 20000`;
    run`
      INSERT OR IGNORE INTO Relation (MemberID, OtherID, State)
      SELECT iif(Way, 1, ID), iif(Way, ID, 1), iif(Way, 'was asked', 'asked') FROM Member JOIN (SELECT 0 AS Way UNION ALL SELECT 1)
      WHERE ID > ${Known} AND ID % 10 = 1 AND ID <= ${Known} + 3000`;
    // Her newest post has many comments.
    run`INSERT INTO Post (MemberID, Content, Audience, AudienceID) VALUES (${miraId}, 'What was your first day like?', 'close', ${miraId})`;
    run`
      INSERT INTO PostComment (PostID, MemberID, Content)
      SELECT (SELECT max(ID) FROM Post), ID, 'Comment ' || ID || substr(': I cried, and then I laughed, and then I found my best friend.', 1, ID % 65) FROM Member WHERE ID <= 500`;
    run`INSERT OR IGNORE INTO Standing (GroupID, MemberID, State) SELECT ID, 1, 'member' FROM MemberGroup WHERE ID % 7 = 0 OR ID = ${largeGroupId}`;
    // Half of the events are past, and each has forty registrations.
    run`
      WITH RECURSIVE Number AS (SELECT 0 AS N UNION ALL SELECT N + 1 FROM Number WHERE N + 1 < ${events})
      INSERT INTO Event (Name, About, PictureID, TimeZone, StartsOn, OverOn, Location)
      SELECT Name || ' ' || N, About, PictureID, TimeZone, datetime('now', (N - ${events / 2}) || ' hours'), datetime('now', (N + 2 - ${events / 2}) || ' hours'), Location
      FROM Number JOIN Event AS Old ON Old.ID = 1 + N % 14`;
    run`
      INSERT INTO Attendance (EventID, MemberID, IsRegistered, IsSaved)
      SELECT Event.ID, Member.ID, 1, Member.ID % 2 FROM Event JOIN Member ON Member.ID % (${members} / 40) = Event.ID % (${members} / 40) WHERE Registrations = 0`;
    run`
      INSERT OR IGNORE INTO Mentor (MemberID, Status, Summary, Expertises)
      SELECT Member.ID, 'approved', AboutMe, Expertises FROM Member JOIN Mentor AS Known ON Known.MemberID = 1 WHERE Member.ID % ${Math.floor(members / mentors)} = 0`;
    // Mira has many conversations, one of them very long.
    run`
      WITH RECURSIVE Number AS (SELECT 0 AS N UNION ALL SELECT N + 1 FROM Number WHERE N + 1 < ${chats})
      INSERT INTO Conversation (ID) SELECT 1000 + N FROM Number`;
    run`
      INSERT INTO Correspondent (ConversationID, MemberID, OtherID)
      SELECT ID, ${miraId}, ID FROM Conversation WHERE ID >= 1000 UNION ALL SELECT ID, ID, ${miraId} FROM Conversation WHERE ID >= 1000`;
    run`
      WITH RECURSIVE Number AS (SELECT 0 AS N UNION ALL SELECT N + 1 FROM Number WHERE N + 1 < ${messages})
      INSERT INTO Message (ConversationID, SenderID, DraftID, Content) SELECT 1, ${miraId}, 'long ' || N, 'Message number ' || N FROM Number`;
    run`
      WITH RECURSIVE Number AS (SELECT 0 AS N UNION ALL SELECT N + 1 FROM Number WHERE N + 1 < ${chats * 50})
      INSERT INTO Message (ConversationID, SenderID, DraftID, Content)
      SELECT 1000 + N % ${chats}, 1000 + N % ${chats}, 'many ' || N, 'Message number ' || N FROM Number`;
    // She has read everything except the latest message of each conversation.
    run`
      UPDATE Correspondent SET ReadID = (SELECT max(ID) - 1 FROM Message WHERE Message.ConversationID = Correspondent.ConversationID)
      WHERE MemberID = ${miraId} AND ConversationID >= 1000`;
    run`
      INSERT INTO Notification (MemberID, Module, Content, ActorID)
      SELECT ${miraId}, 'Network', FName || ' has accepted your request.', ID FROM Member WHERE ID <= 5000`;
    run`
      INSERT INTO Member (UserName, PasswordHash, MustChangePassword, FName, LName, DOB)
      SELECT ${newcomerUserName}, PasswordHash, 0, FName, 'New', DOB FROM Member WHERE ID = ${miraId}`;
  });
}
