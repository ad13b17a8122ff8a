import { MessageCircle, Trash2 } from 'lucide-react';
import { type ReactNode, useEffect, useRef } from 'react';
import { PostCreatePostCommentRequest } from '../../Gm_Feeds_IS/comments';
import { comment, deleteComment, useOutgoingComments } from '../../Gm_Feeds_MCS/changePost';
import { type Comment, commentsOn } from '../../Gm_Feeds_MCS/comments';
import { fullName } from '../../Gm_Networking_MCS/people';
import { useMember } from '../../Gm_Profile_MCS/member';
import { forgetDeeds, tryAgain } from '../../runtime/deeds/deeds';
import { useList } from '../../runtime/questions/list';
import { countIn, filtered } from '../../runtime/questions/listState';
import { showFeedback } from '../../runtime/screens/feedback';
import { ignoreSecondTap } from '../../runtime/screens/navigation';
import { useAnnouncedArrivals } from '../../runtime/screens/useAnnounced';
import { parseServerTime, timeAgo } from '../../runtime/texts/format';
import { IconButton } from '../../ui/buttons/IconButton';
import { Unsent } from '../../ui/buttons/Unsent';
import { EntryBar } from '../../ui/forms/EntryBar';
import { LinkedText } from '../../ui/frames/LinkedText';
import { LongList } from '../../ui/lists/LongList';
import { StatedList } from '../../ui/lists/StatedList';
import { Portrait } from '../../ui/pictures/Picture';
import { BottomSheet } from '../../ui/sheets/BottomSheet';
import styles from './PostComments.module.css';

interface PostCommentsProps {
  PostID: number;
  /** Shown above the comments; the sheet opens with it in view. */
  post?: ReactNode;
  /** Called if the reader taps the author of a comment. */
  MemberEvent?(member: { UserID: number }): void;
  ClosePopup(): void;
}

/** The comments on a post, and the bar to write one. */
export function PostComments({ PostID, post, MemberEvent, ClosePopup }: PostCommentsProps) {
  const comments = useList(commentsOn(PostID));
  const arrived = new Set(comments.is === 'ready' ? comments.rows.map(({ DraftID }) => DraftID) : []);
  const underWay = useOutgoingComments(PostID).filter(({ given }) => !arrived.has(given.Request.DraftID));
  const ownId = useMember()?.userID;
  useAnnouncedArrivals(
    filtered(comments, ({ CreatedBy }) => CreatedBy !== ownId),
    ({ CommentID }) => CommentID,
    (one) => `${fullName(one)}: ${one.Comment}`,
  );
  const count = countIn(comments) + underWay.length;

  const entry = (
    <EntryBar
      draft={`comment on post ${PostID}`}
      label="Type to comment"
      maxLength={PostCreatePostCommentRequest.fields.Comment.most}
      isCounted
      onSend={(text) => comment(PostID, text)}
    />
  );
  const title = post ? 'Post' : <>Comments {count > 0 && <span className={styles.count}>{count}</span>}</>;
  return (
    <BottomSheet title={title} isTall footer={entry} onClose={ClosePopup}>
      {post && <div className={styles.subject}>{post}</div>}
      {comments.is === 'empty' && !count ? (
        <div className={styles.none}>
          <MessageCircle size={88} strokeWidth={1.2} aria-hidden="true" />
          <strong>No comments yet</strong>
          <p>Be the first to comment.</p>
        </div>
      ) : (
        <StatedList list={comments.is !== 'ready' && underWay.length ? { is: 'ready', rows: [] } : comments} empty="">
          {(rows) => <Thread PostID={PostID} comments={rows} underWay={underWay} isAtEnd={!post} MemberEvent={MemberEvent} />}
        </StatedList>
      )}
    </BottomSheet>
  );
}

interface ThreadProps extends Pick<PostCommentsProps, 'PostID' | 'MemberEvent'> {
  comments: Comment[];
  underWay: ReturnType<typeof useOutgoingComments>;
  /** Whether the sheet opens at the last comment. */
  isAtEnd: boolean;
}

/** Scrolls to the end whenever the reader adds a comment. Those of others don't move a reader who has scrolled up. */
function Thread({ PostID, comments, underWay, isAtEnd, MemberEvent }: ThreadProps) {
  const thread = useRef<HTMLDivElement>(null);
  const newest = comments.at(-1)?.CommentID;
  const before = useRef<{ newest?: number; own: number }>({ own: 0 });
  const member = useMember();

  // Not a layout effect: that would run before the sheet is open.
  useEffect(() => {
    const last = thread.current!.querySelector(`[data-row="${before.current.newest}"]`);
    const isReadingEnd = !before.current.newest || (last && last.getBoundingClientRect().top < innerHeight);
    if (underWay.length > before.current.own || (isAtEnd && isReadingEnd)) thread.current!.scrollIntoView({ block: 'end' });
    before.current = { newest, own: underWay.length };
  }, [isAtEnd, newest, underWay.length]);

  async function DeleteMyCmtOnClick(comment: Comment): Promise<void> {
    void ignoreSecondTap();
    await deleteComment(PostID, comment);
    showFeedback('success', 'Deleted successfully');
  }

  return (
    <div ref={thread} className={styles.thread}>
      <LongList rows={comments} isReadFromEnd={isAtEnd}>
        {(comment) => {
          const isOwn = comment.CreatedBy === member?.userID;
          return (
            <CommentRow
              key={comment.CommentID}
              comment={comment}
              onClick={isOwn || !MemberEvent ? undefined : () => MemberEvent({ UserID: comment.CreatedBy })}
              action={
                isOwn && comment.CommentID > 0 && <IconButton Icon={Trash2} label="Delete this comment" isInstant onClick={() => DeleteMyCmtOnClick(comment)} />
              }
            />
          );
        }}
      </LongList>
      {member && underWay.length > 0 && (
        <ul>
          {underWay.map(({ DeedID, Lane, Fault, IsRefused, given }) => (
            <CommentRow
              key={DeedID}
              comment={{ FName: member.fname, LName: member.lname, IMAGEBINARY: member.profilepic, Comment: given.Request.Comment }}
              fault={<Unsent Fault={Fault} onRetry={() => tryAgain(Lane)} onDelete={IsRefused ? () => forgetDeeds({ DeedID }) : undefined} />}
            />
          ))}
        </ul>
      )}
    </div>
  );
}

interface CommentRowProps {
  /** `CreatedOn` is missing until the server has stored the comment. */
  comment: Pick<Comment, 'FName' | 'LName' | 'IMAGEBINARY' | 'Comment'> & { CreatedOn?: string };
  onClick?(): void;
  action?: ReactNode;
  /** Why the comment hasn't been sent yet, with buttons to retry or delete it. */
  fault?: ReactNode;
}

function CommentRow({ comment, onClick, action, fault }: CommentRowProps) {
  const name = fullName(comment);
  return (
    <li className={styles.comment}>
      <Portrait picture={comment.IMAGEBINARY} name={name} size={40} />
      <div className={styles.texts}>
        <div className={styles.head}>
          {onClick ? (
            <button type="button" className={styles.author} dir="auto" onClick={onClick}>
              {name}
            </button>
          ) : (
            <strong className={styles.author} dir="auto">
              {name}
            </strong>
          )}
          <span className={styles.time}>{comment.CreatedOn ? timeAgo(parseServerTime(comment.CreatedOn)) : 'Just now'}</span>
        </div>
        <p className={styles.text} dir="auto">
          <LinkedText>{comment.Comment}</LinkedText>
        </p>
        {fault}
      </div>
      {action}
    </li>
  );
}
