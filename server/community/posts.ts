import { demand } from '../calls/replies';
import { type Id, one, run, type Sql, sql } from '../database';
import { isSeenBy } from './people';
import { lets } from './postAudiences';

export interface Audience {
  Audience: 'close' | 'school' | 'group';
  /** The id of the author, school or group. */
  AudienceID: number;
}

/** A query for the audiences that a member belongs to. */
const audiencesOf = (memberId: number): Sql => sql`
  SELECT 'close' AS Audience, ${memberId} AS AudienceID
  UNION ALL SELECT 'close', OtherID FROM Relation WHERE MemberID = ${memberId} AND State = 'connected'
  UNION ALL SELECT 'school', SchoolID FROM Member WHERE ID = ${memberId}
  UNION ALL SELECT 'group', GroupID FROM Standing WHERE MemberID = ${memberId} AND Belongs`;

/** A condition on `Post`, written differently for one viewer of many posts and for many viewers of one post, so that both are fast. */
const isFor = (viewerId: Id) =>
  typeof viewerId === 'number'
    ? sql`(Post.Audience, Post.AudienceID) IN (${audiencesOf(viewerId)})`
    : sql`
      CASE Post.Audience
        WHEN 'close' THEN EXISTS (SELECT 1 FROM Relation WHERE MemberID = ${viewerId} AND OtherID = Post.AudienceID AND State = 'connected')
        WHEN 'school' THEN Post.AudienceID = (SELECT SchoolID FROM Member WHERE ID = ${viewerId})
        WHEN 'group' THEN EXISTS (SELECT 1 FROM Standing WHERE GroupID = Post.AudienceID AND MemberID = ${viewerId} AND Belongs) END`;

/**
 * A condition on `Post`: whether the viewer may know about the post at all. That is true for its author and its audience, unless one
 * has blocked the other or the viewer has reported the post. Use it for everything that involves a post.
 */
export const isReadBy = (viewerId: Id) => sql`
  (Post.MemberID = ${viewerId} OR ${isFor(viewerId)})
  AND EXISTS (SELECT 1 FROM Member WHERE Member.ID = Post.MemberID AND ${isSeenBy(viewerId)} AND ${lets(viewerId, 'see')})
  AND Post.ID NOT IN (SELECT PostID FROM PostReport WHERE ReportedBy = ${viewerId})`;

/** Part of a list of posts: at most `most` posts that are older than the post `before`. */
export interface Stretch {
  before: number;
  most: number;
}

/** A query for the newest posts that meet the condition and that the viewer may read. */
export const newestWhere = (viewerId: number, condition: Sql, { before, most }: Stretch) => sql`
  SELECT Post.ID FROM Post WHERE ${condition} AND Post.ID < ${before} AND ${isReadBy(viewerId)} ORDER BY Post.ID DESC LIMIT ${most}`;

/** How many of the latest posts to search first. This takes less than a millisecond. */
const latest = 5000;

/**
 * Like `newestWhere`, but for all posts. Most members find enough posts among the latest ones. For somebody with few contacts, that
 * would mean searching every post, so the query uses the indexes of their audiences instead.
 */
export function newestOfAll(viewerId: number, { before, most }: Stretch): Sql {
  const isLatest = sql`Post.ID > (SELECT max(ID) FROM Post WHERE ID < ${before}) - ${latest}`;
  const isForAudience = sql`Post.Audience = Own.Audience AND Post.AudienceID = Own.AudienceID`;
  return sql`
    WITH Latest AS MATERIALIZED (${newestWhere(viewerId, isLatest, { before, most })}),
    Lively AS MATERIALIZED (
      SELECT Audience, AudienceID FROM (${audiencesOf(viewerId)}) AS Own WHERE (SELECT count(*) FROM Latest) < ${most}
      ORDER BY (${newestWhere(viewerId, isForAudience, { before, most: 1 })}) DESC LIMIT ${most})
    SELECT ID FROM Latest
    UNION SELECT ID FROM (${newestWhere(viewerId, sql`Post.MemberID = ${viewerId}`, { before, most })})
    UNION SELECT Post.ID FROM Lively AS Own JOIN Post ON Post.ID IN (${newestWhere(viewerId, isForAudience, { before, most })})
    ORDER BY ID DESC LIMIT ${most}`;
}

/** Returns the author of a post. Throws an error if the member may not read it. */
export function demandPost(memberId: number, postId: number): number {
  const post = one<{ MemberID: number }>`SELECT MemberID FROM Post WHERE ID = ${postId} AND ${isReadBy(memberId)}`;
  demand(post, 'This post is no longer available.');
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
  demand(!isTooMany, "You've posted a lot today. Please carry on tomorrow.");
  return ID;
}

export function deletePost(memberId: number, postId: number): void {
  const [deleted] = run`DELETE FROM Post WHERE ID = ${postId} AND MemberID = ${memberId} RETURNING ID`;
  demand(deleted, 'This post is no longer available.');
}
