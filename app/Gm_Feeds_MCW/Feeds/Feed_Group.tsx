import { PostsListItem } from '../../Gm_Feeds_IS/posts';
import { GetGroupPost } from '../../Gm_Feeds_MCS/posts';
import { usePagedList } from '../../runtime/questions/pagedList';
import { type PostEvents, PostList } from './PostList';

/** What members write in a group. */
export function Feed_Group({ GroupID, MemberEvent }: PostEvents & { GroupID: number }) {
  const posts = usePagedList({ name: `posts in group ${GroupID}`, row: PostsListItem, key: 'POSTID', ask: (page) => GetGroupPost(GroupID, page) });
  return <PostList title="Posts" posts={posts} empty="No posts in this group yet." MemberEvent={MemberEvent} />;
}
