import type { PostsListItem } from '../../app/Gm_Networking_IS/posts';
import { GetMyPostsByUserID } from '../../app/Gm_Networking_MCS/serverActions';
import type { Given, Value } from '../../app/runtime/record';
import { answer } from '../answer';
import { all } from '../database';
import { pageFor } from '../pagedList';
import { success } from '../replies';

const largestPage = 50;

answer(GetMyPostsByUserID, ({ userid, pgno, count }, caller) => {
  caller.mustBe(userid);
  const size = Math.min(Math.max(count, 1), largestPage);
  const start = { POSTID: Number.MAX_SAFE_INTEGER };
  const PostsList = pageFor(
    caller,
    { list: `own posts, ${size} a page`, page: pgno, size, start },
    ({ POSTID }, skipped) => all<Given<Value<typeof PostsListItem>> & typeof start>`
    SELECT ID AS POSTID, MemberID AS CreatedBy, Content, CreatedOn FROM Post WHERE MemberID = ${caller.memberId} AND ID < ${POSTID}
    ORDER BY ID DESC LIMIT ${size} OFFSET ${skipped}`,
  );
  return { Response: success({ PostsList }) };
});
