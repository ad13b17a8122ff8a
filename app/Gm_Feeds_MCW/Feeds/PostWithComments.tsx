import { PostsListItem } from '../../Gm_Feeds_IS/posts';
import { GetPost } from '../../Gm_Feeds_MCS/posts';
import { LocalLoginDetails } from '../../Gm_Profile_MCS/localTables';
import { usePagedList } from '../../runtime/questions/pagedList';
import { useLocalRows } from '../../runtime/questions/queries';
import { BottomSheet } from '../../ui/BottomSheet';
import { StatedList } from '../../ui/StatedList';
import { PostCard } from './PostCard';
import { PostComments } from './PostComments';
import { PostsToCome } from './PostsToCome';

interface PostWithCommentsProps {
  PostID: number;
  MemberEvent(member: { UserID: number }): void;
  ClosePopup(): void;
}

/** A post for somebody who does not come from it, above what members say to it. */
export function PostWithComments({ PostID, MemberEvent, ClosePopup }: PostWithCommentsProps) {
  const found = usePagedList({ name: `post ${PostID}`, row: PostsListItem, key: 'POSTID', ask: () => GetPost(PostID), isOnePage: true });
  const ownId = useLocalRows(LocalLoginDetails)?.[0]?.userID;
  const post = (
    <StatedList list={found} empty="This post is no longer here." skeleton={<PostsToCome length={1} />}>
      {([post]) => (
        <ul>
          <PostCard post={post!} MemberEvent={post!.CreatedBy === ownId ? undefined : MemberEvent} />
        </ul>
      )}
    </StatedList>
  );
  // Without the post, there is nothing to say to it.
  if (found.is === 'empty' || found.is === 'failed') {
    return (
      <BottomSheet title="Post" onClose={ClosePopup}>
        {post}
      </BottomSheet>
    );
  }
  return <PostComments PostID={PostID} post={post} MemberEvent={MemberEvent} ClosePopup={ClosePopup} />;
}
