import type { PostCreatePostRequest } from '../../app/Gm_Feeds_IS/posts';
import * as actions from '../../app/Gm_Feeds_MCS/serverActions';
import type { Value } from '../../app/runtime/records/record';
import { isNameOf } from '../../app/runtime/texts/search';
import { answer } from '../calls/answer';
import { demand, outcomeOf, success } from '../calls/replies';
import { fitting, pageFor } from '../calls/steadyPages';
import { feedOf, groupFeed, postFor, postsOf } from '../community/feed';
import { membershipOf } from '../community/groups';
import { notify } from '../community/notifications';
import { idsOf, nameOf, peopleSeenBy } from '../community/people';
import { lets } from '../community/postAudiences';
import { type Audience, deletePost, demandPost, isReadBy, writePost } from '../community/posts';
import { demandReason } from '../community/reports';
import { all, one, run, sql } from '../database';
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
    const tagged = new Set(Request.TaggedMembers);
    const told = tagged.size ? idsOf(peopleToTag(caller.memberId, audience)).filter((one) => tagged.has(one)) : [];
    for (const one of told) notify(one, 'Tag', id, `${nameOf(caller.memberId)} tagged you in a post.`, caller.memberId);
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

const firstPosition = { FName: '', LName: '', ID: 0 };

/**
 * The author's connections who let the author tag them and can see posts for this audience, sorted by name. `LIMIT -1` makes SQLite
 * sort them before it checks what they can see, so that it only checks as many as a page needs.
 */
const peopleToTag = (authorId: number, { Audience, AudienceID }: Audience, { FName, LName, ID } = firstPosition) => sql`
  SELECT Reader.ID, FName, LName FROM (
    SELECT Member.ID, FName, LName FROM Relation JOIN Member ON Member.ID = OtherID
    WHERE MemberID = ${authorId} AND State = 'connected' AND (FName, LName, Member.ID) > (${FName}, ${LName}, ${ID})
    ORDER BY FName, LName, Member.ID LIMIT -1) AS Reader
  CROSS JOIN (SELECT 0 AS ID, ${authorId} AS MemberID, ${Audience} AS Audience, ${AudienceID} AS AudienceID) AS Post
  WHERE EXISTS (SELECT 1 FROM Member WHERE Member.ID = Reader.ID AND ${lets(authorId, 'tag')}) AND ${isReadBy(sql`Reader.ID`)}`;

answer(actions.GetPeopleToTag, ({ pgno, searchstring, ...asked }, caller) => {
  const id = caller.memberId;
  const audience = audienceIn(asked, id);
  const size = actions.taggablePerPage;
  const list = `people to tag ${JSON.stringify([audience, searchstring])}`;
  const read = (after: typeof firstPosition) => all<typeof after>`${peopleToTag(id, audience, after)} LIMIT ${searchstring ? 5 * size : size}`;
  const isFound = ({ FName, LName }: typeof firstPosition) => isNameOf(searchstring, `${FName} ${LName}`);
  const page = pageFor(caller, { list, page: pgno, size, start: firstPosition }, (after, skipped) =>
    fitting(after, skipped + size, read, isFound).slice(skipped),
  );
  const ids = page.map(({ ID }) => ID);
  return { Response: success({ CloseNtwrkList: peopleSeenBy(id, ids) }) };
});

answer(actions.DeleteMyPost, ({ postid }, caller) => ({ Response: outcomeOf(() => deletePost(caller.memberId, Number(postid))) }));

answer(actions.ReportPost, ({ Request: { Postid, ReasonID, ReasonDesc } }, caller) => {
  const Response = outcomeOf(() => {
    demand(demandPost(caller.memberId, Postid) !== caller.memberId, "That's your own post.");
    const reason = demandReason(caller.memberId, ReasonID);
    run`INSERT INTO PostReport (ReportedBy, PostID, Reason, Description) VALUES (${caller.memberId}, ${Postid}, ${reason}, ${ReasonDesc.trim()})`;
  });
  return { Response };
});
