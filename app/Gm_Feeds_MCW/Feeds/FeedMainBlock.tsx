import { PostsListItem } from '../../Gm_Feeds_IS/posts';
import { GetAllPost } from '../../Gm_Feeds_MCS/posts';
import { usePagedList } from '../../runtime/pagedList';
import { type PostEvents, PostList } from './PostList';

/** The posts of the member's networks and groups, the newest first. */
export function FeedMainBlock(events: PostEvents) {
  const posts = usePagedList({ name: 'feed', row: PostsListItem, key: 'POSTID', ask: GetAllPost });
  return <PostList posts={posts} empty="No posts yet." isCareful {...events} />;
}
