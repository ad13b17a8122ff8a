import { Flag, Trash2 } from 'lucide-react';
import { type ReactNode, useState } from 'react';
import { deletePost, reportPost } from '../../Gm_Feeds_MCS/changePost';
import type { Post } from '../../Gm_Feeds_MCS/posts';
import { fullName } from '../../Gm_Networking_MCS/people';
import { ReportForm } from '../../Gm_Networking_MCW/Networking/ReportForm';
import { useMember } from '../../Gm_Profile_MCS/member';
import { closingIfLate } from '../../runtime/calls/onItsWay';
import type { ListState } from '../../runtime/questions/listState';
import { showFeedback } from '../../runtime/screens/feedback';
import { OptionRow } from '../../ui/forms/OptionRow';
import { SectionHeader } from '../../ui/frames/SectionHeader';
import { LongList } from '../../ui/lists/LongList';
import { StatedList } from '../../ui/lists/StatedList';
import { BottomSheet } from '../../ui/sheets/BottomSheet';
import { ConfirmDialog } from '../../ui/sheets/ConfirmDialog';
import { type Popup, PostCard } from './PostCard';
import { PostComments } from './PostComments';
import styles from './PostList.module.css';
import { PostsToCome } from './PostsToCome';

export interface PostEvents {
  /** A tap on a member. */
  MemberEvent(member: { UserID: number }): void;
}

interface PostListProps extends PostEvents {
  posts: ListState<Post>;
  title?: string;
  /** Shown if there are no posts. By default, the section is then left out. */
  empty?: ReactNode;
  /** The member whose profile the posts are on, if any. Their name isn't a link there. */
  MemberID?: number;
  /** Ask for confirmation before a post is deleted. */
  isCareful?: boolean;
}

/** Posts, with likes, comments and options. */
export function PostList({ posts, title, empty = '', MemberID, isCareful, MemberEvent }: PostListProps) {
  const [popup, open] = useState<Popup>();
  const ownId = useMember()?.userID;
  const close = () => open(undefined);

  async function DeleteMyPostOnClick(post: Post): Promise<void> {
    await closingIfLate(deletePost(post), close);
    close();
    showFeedback('success', 'Deleted successfully');
  }

  return (
    <>
      {(posts.is !== 'empty' || empty) && (
        <section aria-label={title}>
          {title && <SectionHeader title={title} />}
          <StatedList list={posts} empty={empty} skeleton={<PostsToCome />}>
            {(rows) => (
              <LongList rows={rows} rowHeight={232} className={styles.posts}>
                {(post) => (
                  <PostCard key={post.POSTID} post={post} MemberEvent={[ownId, MemberID].includes(post.CreatedBy) ? undefined : MemberEvent} open={open} />
                )}
              </LongList>
            )}
          </StatedList>
        </section>
      )}
      {popup?.is === 'comments' && <PostComments PostID={popup.post.POSTID} MemberEvent={MemberEvent} ClosePopup={close} />}
      {popup?.is === 'options' && (
        <BottomSheet title={popup.post.CreatedBy === ownId ? 'Your post' : `${fullName(popup.post)}'s post`} onClose={close}>
          <ul>
            {popup.post.CreatedBy !== ownId ? (
              <OptionRow Icon={Flag} isQuiet onClick={() => open({ ...popup, is: 'report' })}>
                Report Post
              </OptionRow>
            ) : (
              <OptionRow Icon={Trash2} isQuiet onClick={() => (isCareful ? open({ ...popup, is: 'delete' }) : DeleteMyPostOnClick(popup.post))}>
                Delete MyPost
              </OptionRow>
            )}
          </ul>
        </BottomSheet>
      )}
      {popup?.is === 'report' && (
        <ReportForm
          subject={`post ${popup.post.POSTID}`}
          name="this post"
          send={({ ReasonID, ReasonDescp }, deed) => reportPost(popup.post, { ReasonID, ReasonDesc: ReasonDescp }, deed)}
          ClosePopup={close}
        />
      )}
      {popup?.is === 'delete' && (
        <ConfirmDialog
          title="Delete this post?"
          text="It'll be gone for everyone, with its likes and comments."
          confirm="Delete"
          onConfirm={() => DeleteMyPostOnClick(popup.post)}
          onClose={close}
        />
      )}
    </>
  );
}
