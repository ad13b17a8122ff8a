import type { PostsListItem } from '../../app/Gm_Feeds_IS/posts';
import type { Given, Value } from '../../app/runtime/records/record';
import type { Caller } from '../calls/caller';
import { pageFor } from '../calls/steadyPages';
import { all, type Sql, sql } from '../database';
import { fileAddress } from '../files/storedFiles';
import { membershipOf } from './groups';
import { hiddenFrom, idsOf, isSeenBy, peopleSeenBy } from './people';
import { isReadBy, newestOfAll, newestWhere, type Stretch } from './posts';

type Post = Given<Value<typeof PostsListItem>>;

const largestPage = 50;
/** Counting stops here: it takes long, and nobody needs the exact number. */
const maxCounted = 1000;

interface AskedPosts {
  list: string;
  pgno: string;
  count: number;
}

function pageOf(caller: Caller, { list, pgno, count }: AskedPosts, newest: (stretch: Stretch) => Sql): Post[] {
  const size = Math.min(Math.max(count, 1), largestPage);
  const page = pageFor(
    caller,
    { list: `${list}, ${size} a page`, page: pgno, size, start: { ID: Number.MAX_SAFE_INTEGER } },
    ({ ID }, skipped) => all<{ ID: number }>`SELECT ID FROM (${newest({ before: ID, most: size + skipped })}) ORDER BY ID DESC LIMIT ${size} OFFSET ${skipped}`,
  );
  return describe(
    caller.memberId,
    page.map(({ ID }) => ID),
  );
}

/** All posts that the caller may read, including their own. */
export const feedOf = (caller: Caller, asked: Omit<AskedPosts, 'list'>) =>
  pageOf(caller, { ...asked, list: 'feed' }, (stretch) => newestOfAll(caller.memberId, stretch));

export const postFor = ({ memberId }: Caller, postId: number) =>
  describe(memberId, idsOf(sql`SELECT ID FROM Post WHERE ID = ${postId} AND ${isReadBy(memberId)}`));

/** The posts in a group, for its members only. For anyone else, each post would have to be checked, and hardly any would be left. */
export function groupFeed(caller: Caller, groupId: number, asked: Omit<AskedPosts, 'list'>) {
  if (!['member', 'administrator'].includes(membershipOf(caller.memberId, groupId))) return [];
  const isInGroup = sql`Post.Audience = 'group' AND Post.AudienceID = ${groupId}`;
  return pageOf(caller, { ...asked, list: `feed of group ${groupId}` }, (stretch) => newestWhere(caller.memberId, isInGroup, stretch));
}

export const postsOf = (caller: Caller, authorId: number, asked: Omit<AskedPosts, 'list'>) =>
  pageOf(caller, { ...asked, list: `posts of member ${authorId}` }, (stretch) => newestWhere(caller.memberId, sql`Post.MemberID = ${authorId}`, stretch));

/** Posts that the viewer may read, in the order of `ids`. */
function describe(viewerId: number, ids: number[]): Post[] {
  const posts = all<Post & { FileKey: string | null; FileType: string | null }>`
    SELECT Post.ID AS POSTID, Post.MemberID AS CreatedBy, Post.Content, Post.CreatedOn, ifnull(Picture.Address, '') AS ContentURL,
      EXISTS (SELECT 1 FROM PostLike WHERE PostID = Post.ID AND MemberID = ${viewerId}) AS IsLiked,
      (SELECT count(*) FROM PostLike WHERE PostID = Post.ID AND MemberID NOT IN (${hiddenFrom(viewerId)})) AS LikeCount,
      (SELECT count(*) FROM (
        SELECT 1 FROM PostComment JOIN Member ON Member.ID = MemberID WHERE PostID = Post.ID AND ${isSeenBy(viewerId)} LIMIT ${maxCounted})) AS CommentCount,
      ifnull(Achievement.Title, '') AS Achievement, ifnull(Issue_by, '') AS IssuedBy, ifnull(IsAward, 0) AS IsAward, StoredFile.Key AS FileKey, Mimetype AS FileType
    FROM json_each(${JSON.stringify(ids)}) AS Chosen
    JOIN Post ON Post.ID = Chosen.value
    LEFT JOIN Picture ON Picture.ID = Post.PictureID
    LEFT JOIN Achievement ON Achievement.ID = AchievementID
    LEFT JOIN StoredFile ON StoredFile.ID = FileID
    ORDER BY Chosen.key`;
  return withAuthors(viewerId, posts).map(({ FileKey, FileType, ...post }) => {
    const [address, type] = FileKey ? [fileAddress(FileKey), FileType ?? ''] : ['', ''];
    return { ...post, ...(post.IsAward ? { AwardURL: address, Mimetype: type } : { CertURL: address, CertMimetype: type }) };
  });
}

/** Adds the authors to posts or comments, as far as the viewer may see them. */
export function withAuthors<Written extends { CreatedBy?: number }>(viewerId: number, written: Written[]) {
  const people = peopleSeenBy(viewerId, [...new Set(written.map(({ CreatedBy }) => CreatedBy!))]);
  const authors = new Map(
    people.map(({ UserID, FName, LName, SchoolName, IMAGEBINARY, BadgeURL }) => [UserID, { FName, LName, SchoolName, IMAGEBINARY, BadgeURL }]),
  );
  return written.map((one) => ({ ...one, ...authors.get(one.CreatedBy!) }));
}
