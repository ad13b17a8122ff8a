import { post as postWith } from '../../Gm_Feeds_MCS/posts';
import { useMember } from '../../Gm_Profile_MCS/member';
import { useList } from '../../runtime/questions/list';
import { StatedList } from '../../ui/lists/StatedList';
import { BottomSheet } from '../../ui/sheets/BottomSheet';
import { PostCard } from './PostCard';
import { PostComments } from './PostComments';
import { PostsToCome } from './PostsToCome';

interface PostWithCommentsProps {
  PostID: number;
  MemberEvent(member: { UserID: number }): void;
  ClosePopup(): void;
}

/** A post with its comments, for example opened from a notification. */
export function PostWithComments({ PostID, MemberEvent, ClosePopup }: PostWithCommentsProps) {
  const found = useList(postWith(PostID));
  const ownId = useMember()?.userID;
  const post = (
    <StatedList list={found} empty="This post is no longer available." skeleton={<PostsToCome length={1} />}>
      {([post]) => (
        <ul>
          <PostCard post={post!} MemberEvent={post!.CreatedBy === ownId ? undefined : MemberEvent} />
        </ul>
      )}
    </StatedList>
  );
  // If the post is gone, there is nothing to comment on.
  if (found.is === 'empty' || found.is === 'failed') {
    return (
      <BottomSheet title="Post" onClose={ClosePopup}>
        {post}
      </BottomSheet>
    );
  }
  return <PostComments PostID={PostID} post={post} MemberEvent={MemberEvent} ClosePopup={ClosePopup} />;
}
