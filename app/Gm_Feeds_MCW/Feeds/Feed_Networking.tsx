import { latestPostsOf } from '../../Gm_Feeds_MCS/posts';
import { useList } from '../../runtime/questions/list';
import { type PostEvents, PostList } from './PostList';

/** A member's latest posts. Shows nothing if there are none that the reader may see. */
export const Feed_Networking = ({ MemberID, MemberEvent }: PostEvents & { MemberID: number }) => (
  <PostList title="Latest posts" posts={useList(latestPostsOf(MemberID))} MemberID={MemberID} MemberEvent={MemberEvent} />
);
