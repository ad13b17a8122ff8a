import { postsIn } from '../../Gm_Feeds_MCS/posts';
import { useList } from '../../runtime/questions/list';
import { type PostEvents, PostList } from './PostList';

/** The posts in a group. */
export const Feed_Group = ({ GroupID, MemberEvent }: PostEvents & { GroupID: number }) => (
  <PostList title="Posts" posts={useList(postsIn(GroupID))} empty="No posts in this group yet." MemberEvent={MemberEvent} />
);
