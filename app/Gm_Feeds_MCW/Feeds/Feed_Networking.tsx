import { PostsListItem } from '../../Gm_Feeds_IS/posts';
import { GetMyPost, latestPostsOf } from '../../Gm_Feeds_MCS/posts';
import { usePagedList } from '../../runtime/questions/pagedList';
import { type PostEvents, PostList } from './PostList';

/** A member's latest posts, as far as there are any for the reader. */
export function Feed_Networking({ MemberID, MemberEvent }: PostEvents & { MemberID: number }) {
  const posts = usePagedList({ name: latestPostsOf(MemberID), row: PostsListItem, key: 'POSTID', ask: () => GetMyPost(MemberID), isOnePage: true });
  return <PostList title="Latest posts" posts={posts} MemberID={MemberID} MemberEvent={MemberEvent} />;
}
