import type { PostCreatePostRequest } from '../../app/Gm_Feeds_IS/posts';
import * as actions from '../../app/Gm_Feeds_MCS/serverActions';
import type { Value } from '../../app/runtime/records/record';
import { isNameOf } from '../../app/runtime/texts/search';
import { answer } from '../calls/answer';
import { demand, outcomeOf, success } from '../calls/replies';
import { pageFor } from '../calls/steadyPages';
import { feedOf, groupFeed, postFor, postsOf } from '../community/feed';
import { membershipOf } from '../community/groups';
import { notify } from '../community/notifications';
import { idsOf, nameOf, peopleSeenBy } from '../community/people';
import { lets } from '../community/postAudiences';
import { type Audience, deletePost, isReadBy, writePost } from '../community/posts';
import { reportPost } from '../community/reports';
import { all, many, one, type Sql, sql } from '../database';
import { storePostPicture } from '../files/pictures';

answer(actions.GetAllPost, (asked, caller) => ({ Response: success({ PostsList: feedOf(caller, asked) }) }));

answer(actions.GetPostByID, ({ postid }, caller) => ({ Response: success({ PostsList: postFor(caller, Number(postid)) }) }));

answer(actions.GetGroupPost, ({ groupid, ...asked }, caller) => ({ Response: success({ GroupPostsList: groupFeed(caller, Number(groupid), asked) }) }));

answer(actions.GetMyPostWrapper, ({ userid, ...asked }, caller) => ({ Response: success({ PostsList: postsOf(caller, Number(userid), asked) }) }));

answer(actions.CreatePost, ({ Request }, caller) => {
  const Response = outcomeOf(() => {
    const { Description, Attchmntbase64 } = Request;
    demand(Description.trim(), 'Please write something.');
    const PictureID = Attchmntbase64 ? storePostPicture(Attchmntbase64) : 0;
    const audience = audienceIn(Request, caller.memberId);
    const id = writePost(caller.memberId, Description, audience, { PictureID });
    const tagged = idsOf(peopleToTag(caller.memberId, audience, areAmong(Request.TaggedMembers)));
    for (const one of tagged) notify(one, 'Tag', id, `${nameOf(caller.memberId)} tagged you in a post.`, caller.memberId);
  });
  return { Response };
});

type Addressed = Pick<Value<typeof PostCreatePostRequest>, 'IsGroup' | 'Groupid' | 'IsSchoolNetwork'>;

/** By default, posts are for the close network, which is smaller than the school network. */
function audienceIn({ IsGroup, Groupid, IsSchoolNetwork }: Addressed, authorId: number): Audience {
  if (IsGroup) {
    demand(['member', 'administrator'].includes(membershipOf(authorId, Groupid)), 'Only members of the group can post in it.');
    return { Audience: 'group', AudienceID: Groupid };
  }
  if (!IsSchoolNetwork) return { Audience: 'close', AudienceID: authorId };
  const { SchoolID } = one<{ SchoolID: number }>`SELECT SchoolID FROM Member WHERE ID = ${authorId}`!;
  return { Audience: 'school', AudienceID: SchoolID };
}

const areAmong = (ids: number[]) => sql`OtherID IN (SELECT value FROM json_each(${JSON.stringify(ids)}))`;

const firstPosition = { FName: '', LName: '', ID: 0 };

/**
 * The author's connections who let the author tag them and can see posts for this audience, sorted by name. `isWanted` is a further
 * condition on `Relation`. `LIMIT -1` makes SQLite sort them before it checks what they can see, so that it only checks as many as a
 * page needs.
 */
const peopleToTag = (authorId: number, { Audience, AudienceID }: Audience, isWanted: Sql, { FName, LName, ID } = firstPosition) => sql`
  SELECT Reader.ID, FName, LName FROM (
    SELECT Member.ID, FName, LName FROM Relation JOIN Member ON Member.ID = OtherID
    WHERE MemberID = ${authorId} AND State = 'connected' AND ${isWanted} AND (FName, LName, Member.ID) > (${FName}, ${LName}, ${ID})
    ORDER BY FName, LName, Member.ID LIMIT -1) AS Reader
  CROSS JOIN (SELECT 0 AS ID, ${authorId} AS MemberID, ${Audience} AS Audience, ${AudienceID} AS AudienceID) AS Post
  WHERE EXISTS (SELECT 1 FROM Member WHERE Member.ID = Reader.ID AND ${lets(authorId, 'tag')}) AND ${isReadBy(sql`Reader.ID`)}`;

answer(actions.GetPeopleToTag, ({ pgno, searchstring, ...asked }, caller) => {
  const id = caller.memberId;
  const audience = audienceIn(asked, id);
  const size = actions.taggablePerPage;
  const list = `people to tag ${JSON.stringify([audience, searchstring])}`;
  const isWanted = searchstring ? areAmong(connectionsNamed(id, searchstring)) : sql`true`;
  const page = pageFor(
    caller,
    { list, page: pgno, size, start: firstPosition },
    (after, skipped) => all<typeof after>`${peopleToTag(id, audience, isWanted, after)} LIMIT ${size} OFFSET ${skipped}`,
  );
  const ids = page.map(({ ID }) => ID);
  return { Response: success({ CloseNtwrkList: peopleSeenBy(id, ids) }) };
});

/** Names are compared first, because that is much faster than checking who may be tagged. */
function connectionsNamed(memberId: number, typed: string): number[] {
  const connections = many<{ ID: number; Name: string }>`
    SELECT OtherID AS ID, FName || ' ' || LName AS Name FROM Relation JOIN Member ON Member.ID = OtherID WHERE MemberID = ${memberId} AND State = 'connected'`;
  return connections.filter(({ Name }) => isNameOf(typed, Name)).map(({ ID }) => ID);
}

answer(actions.DeleteMyPost, ({ postid }, caller) => ({ Response: outcomeOf(() => deletePost(caller.memberId, Number(postid))) }));

answer(actions.ReportPost, ({ Request: { Postid, ReasonID, ReasonDesc } }, caller) => ({
  Response: outcomeOf(() => reportPost(caller.memberId, Postid, ReasonID, ReasonDesc)),
}));
