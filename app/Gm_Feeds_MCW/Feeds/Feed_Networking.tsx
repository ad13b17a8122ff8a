import { latestPostsOf } from '../../Gm_Feeds_MCS/posts';
import { useList } from '../../runtime/questions/list';
import { type PostEvents, PostList } from './PostList';

/** A member's latest posts, as far as there are any for the reader. */
export const Feed_Networking = ({ MemberID, MemberEvent }: PostEvents & { MemberID: number }) => (
  <PostList title="Latest posts" posts={useList(latestPostsOf(MemberID))} MemberID={MemberID} MemberEvent={MemberEvent} />
);
