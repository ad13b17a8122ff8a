import { one, run, type Sql, sql } from './database';
import { groupsOf } from './groups';
import { isSeenBy } from './people';
import { lets } from './postAudiences';
import { demand } from './replies';

export interface Audience {
  Audience: 'close' | 'school' | 'group';
  /** Of the author, the school or the group. */
  AudienceID: number;
}

/** A query for the audiences to which a member belongs. */
const audiencesOf = (memberId: number): Sql => sql`
  SELECT 'close' AS Audience, ${memberId} AS AudienceID
  UNION ALL SELECT 'close', OtherID FROM Relation WHERE MemberID = ${memberId} AND State = 'connected'
  UNION ALL SELECT 'school', SchoolID FROM Member WHERE ID = ${memberId}
  UNION ALL SELECT 'group', ID FROM (${groupsOf(memberId)})`;

/**
 * A condition on rows of `Post`, which decides for everything about a post who may know of it: its author, and those for
 * whom he wrote it, as long as the two see each other. What somebody has reported he does not see again.
 */
export const isReadBy = (viewerId: number) => sql`
  (Post.MemberID = ${viewerId} OR (Post.Audience, Post.AudienceID) IN (${audiencesOf(viewerId)}))
  AND EXISTS (SELECT 1 FROM Member WHERE Member.ID = Post.MemberID AND ${isSeenBy(viewerId)} AND ${lets(viewerId, 'see')})
  AND Post.ID NOT IN (SELECT PostID FROM PostReport WHERE ReportedBy = ${viewerId})`;

/** The author of a post that the member may read. */
export function demandPost(memberId: number, postId: number): number {
  const post = one<{ MemberID: number }>`SELECT MemberID FROM Post WHERE ID = ${postId} AND ${isReadBy(memberId)}`;
  demand(post, 'This post is no longer here.');
  return post.MemberID;
}

const postsADay = 50;

export function writePost(memberId: number, content: string, { Audience, AudienceID }: Audience, more: { PictureID?: number; AchievementID?: number }): number {
  const { ID } = one<{ ID: number }>`
    INSERT INTO Post (MemberID, Content, Audience, AudienceID, PictureID, AchievementID)
    VALUES (${memberId}, ${content}, ${Audience}, ${AudienceID}, ${more.PictureID ?? 0}, ${more.AchievementID ?? null}) RETURNING ID`!;
  const isTooMany = one`
    SELECT 1 FROM (SELECT CreatedOn FROM Post WHERE MemberID = ${memberId} ORDER BY ID DESC LIMIT 1 OFFSET ${postsADay})
    WHERE CreatedOn > datetime('now', '-1 day')`;
  demand(!isTooMany, 'You have posted a lot today. Please go on tomorrow.');
  return ID;
}

export function deletePost(memberId: number, postId: number): void {
  const [deleted] = run`DELETE FROM Post WHERE ID = ${postId} AND MemberID = ${memberId} RETURNING ID`;
  demand(deleted, 'This post is no longer here.');
}
