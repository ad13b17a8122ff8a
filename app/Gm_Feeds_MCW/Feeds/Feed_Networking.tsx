import { latestPostsOf } from '../../Gm_Feeds_MCS/posts';
import { useList } from '../../runtime/questions/list';
import { type PostEvents, PostList } from './PostList';

/** A member's latest posts. Shows nothing if the reader may not see any. */
export const Feed_Networking = ({ MemberID, MemberEvent }: PostEvents & { MemberID: number }) => (
  <PostList title="Latest posts" posts={useList(latestPostsOf(MemberID))} MemberID={MemberID} MemberEvent={MemberEvent} />
);
