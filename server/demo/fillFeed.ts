import { idsOf } from '../community/people';
import type { Audience } from '../community/posts';
import { one, run, sql } from '../database';
import { storePicture } from '../files/pictures';
import { inWordsOf } from './aboutMe';
import type { ColourScheme } from './colours';
import { kindWords, postScenes, proudWords, told } from './content/feed';
import { news } from './content/news';
import { posts } from './content/posts';
import { daysAgo } from './dates';
import { newestFriends } from './fillNetwork';
import { idOf, type Member, miraId } from './members';
import { type Random, randomFrom } from './random';
import { drawScene, type Subject } from './scene';

interface Draft extends Audience {
  authorId: number;
  text: string;
  days: number;
  scene?: [Subject, ColourScheme];
  achievementId?: number;
  comments?: string[];
}

/** Creates posts with comments and likes, and Mira's notifications about them. */
export function fillFeed(members: Member[]): void {
  const random = randomFrom(7);
  const drafts = [...everydayPosts(members, random), ...toldPosts(members, random), ...sharedAwards(random)];
  // Oldest first, so that the newest post gets the highest id.
  for (const draft of drafts.sort((one, other) => other.days - one.days)) publish(draft, members, random);
  notifyMira(members);
}

/** Posts for the author's connections, or for their whole school. */
function everydayPosts(members: Member[], random: Random): Draft[] {
  const authors = random.shuffled(idsOf(sql`SELECT OtherID AS ID FROM Relation WHERE MemberID = ${miraId} AND State = 'connected' ORDER BY OtherID`));
  return random.shuffled(posts).map((text, place) => {
    const authorId = authors[place]!;
    const author = members[authorId - 1]!;
    const audience: Audience = random.chance(0.4) ? { Audience: 'school', AudienceID: author.schoolId } : { Audience: 'close', AudienceID: authorId };
    return {
      ...audience,
      authorId,
      text: inWordsOf(author, text),
      days: (place + 0.3) * 1.37,
      scene: place % 6 === 4 ? postScenes[(place - 4) / 6] : undefined,
    };
  });
}

function toldPosts(members: Member[], random: Random): Draft[] {
  return told.map(({ author, group, daysAgo: days, ...post }) => {
    const groupId = group && one<{ ID: number }>`SELECT ID FROM MemberGroup WHERE Name = ${group}`!.ID;
    const authorId = author ? idOf(members, author) : random.pick(audience({ Audience: 'group', AudienceID: groupId || 0 }).filter((id) => id !== miraId));
    const addressed: Audience = groupId ? { Audience: 'group', AudienceID: groupId } : { Audience: 'school', AudienceID: members[authorId - 1]!.schoolId };
    return { ...post, ...addressed, authorId, days };
  });
}

function sharedAwards(random: Random): Draft[] {
  const awards = random.shuffled(
    idsOf(sql`
    SELECT Achievement.ID FROM Achievement JOIN Relation ON OtherID = UserID WHERE MemberID = ${miraId} AND State = 'connected' AND IsAward ORDER BY Achievement.ID`),
  );
  return proudWords.map((text, place) => {
    const achievementId = awards[place]!;
    const { UserID } = one<{ UserID: number }>`SELECT UserID FROM Achievement WHERE ID = ${achievementId}`!;
    return { Audience: 'close', AudienceID: UserID, authorId: UserID, text, achievementId, days: 0.08 + place * 2.6 };
  });
}

/** The members who can read a post for this audience. */
const audience = ({ Audience, AudienceID }: Audience) =>
  idsOf(
    Audience === 'close'
      ? sql`SELECT OtherID AS ID FROM Relation WHERE MemberID = ${AudienceID} AND State = 'connected' ORDER BY OtherID`
      : Audience === 'school'
        ? sql`SELECT ID FROM Member WHERE SchoolID = ${AudienceID} ORDER BY ID`
        : sql`SELECT MemberID AS ID FROM Standing WHERE GroupID = ${AudienceID} AND Belongs ORDER BY MemberID`,
  );

function publish(draft: Draft, members: Member[], random: Random): void {
  const { authorId, text, days, scene, achievementId = null } = draft;
  const picture = scene ? storePicture(drawScene(...scene, authorId)) : 0;
  const { ID } = one<{ ID: number }>`
    INSERT INTO Post (MemberID, Content, Audience, AudienceID, PictureID, AchievementID, CreatedOn)
    VALUES (${authorId}, ${text}, ${draft.Audience}, ${draft.AudienceID}, ${picture}, ${achievementId}, ${daysAgo(days)}) RETURNING ID`!;
  const readers = random.shuffled(audience(draft).filter((id) => id !== authorId));
  const fans = readers.slice(0, random.whole(3, Math.max(4, readers.length * 0.4)));
  run`INSERT INTO PostLike (PostID, MemberID, LikedOn) SELECT ${ID}, value, ${daysAgo(days * 0.6)} FROM json_each(${JSON.stringify(fans)})`;
  const others = random.shuffled(kindWords).slice(0, random.whole(0, 4));
  const comments = draft.comments?.map((comment) => comment.split(': ', 2)) ?? others.map((comment, place) => [readers[place], comment]);
  for (const [place, [writer, comment]] of comments.entries()) {
    const writerId = typeof writer === 'string' ? idOf(members, writer) : writer;
    if (!writerId) continue;
    run`
      INSERT INTO PostComment (PostID, MemberID, Content, CreatedOn)
      VALUES (${ID}, ${writerId}, ${comment!}, ${daysAgo(days * (0.8 - 0.1 * place))})`;
  }
}

function notifyMira(members: Member[]): void {
  const { ID: post } = one<{ ID: number }>`SELECT ID FROM Post WHERE MemberID = ${miraId} ORDER BY ID DESC LIMIT 1`!;
  run`INSERT OR REPLACE INTO PostLike (PostID, MemberID, LikedOn) VALUES (${post}, ${idOf(members, 'Farid Haddad')}, ${daysAgo(0.05)})`;
  const { fans } = one<{ fans: number }>`SELECT count(*) AS fans FROM PostLike WHERE PostID = ${post}`!;
  const { ID: group, AskingID } = one<{ ID: number; AskingID: number }>`
    SELECT ID, MemberID AS AskingID FROM MemberGroup JOIN Standing ON GroupID = ID WHERE FounderID = ${miraId} AND State = 'asked' ORDER BY ChangedOn DESC LIMIT 1`!;
  const asking = members[AskingID - 1]!;
  const notify = (days: number, module: string, reference: number, text: string, actor?: string | number) => run`
    INSERT INTO Notification (MemberID, Module, ReferenceID, Content, IsRead, CreatedOn, ActorID)
    VALUES (${miraId}, ${module}, ${reference}, ${text}, ${days > 0.2}, ${daysAgo(days)}, ${typeof actor === 'string' ? idOf(members, actor) : (actor ?? null)})`;
  notify(21, 'News', news.length - 4, `News: ${news[4]!.title}`);
  for (const [name, days] of Object.entries(newestFriends)) notify(days, 'Network', idOf(members, name), `${name} has accepted your request.`, name);
  notify(1, 'News', news.length, `News: ${news[0]!.title}`);
  notify(0.5, 'Group', group, `${asking.firstName} ${asking.lastName} would like to join “Class of 2016”.`, AskingID);
  notify(0.2, 'Mentoring', idOf(members, 'Ben Tanaka'), 'Ben Tanaka would like your advice.', 'Ben Tanaka');
  notify(0.1, 'Request', idOf(members, 'Amara Osei'), 'Amara Osei would like to connect.', 'Amara Osei');
  notify(0.05, 'Like', post, `Farid Haddad and ${fans - 1} others like your post.`, 'Farid Haddad');
  notify(0.02, 'Comment', post, 'Daniel Novak commented on your post: I teach 28 people who would love to help. They can all count to eleven.', 'Daniel Novak');
}
