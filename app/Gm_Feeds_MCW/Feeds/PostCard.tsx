import { Ellipsis, MessageCircle, ThumbsUp } from 'lucide-react';
import { memo, useRef, useState } from 'react';
import { toggleLike } from '../../Gm_Feeds_MCS/changePost';
import type { Post } from '../../Gm_Feeds_MCS/posts';
import { fullName } from '../../Gm_Networking_MCS/people';
import { AchievementTile } from '../../Gm_Profile_MCW/Profile/AchievementTile';
import { inOneLine, parseServerTime, timeAgo } from '../../runtime/texts/format';
import { useMinute } from '../../runtime/texts/useMinute';
import { IconButton } from '../../ui/buttons/IconButton';
import { busyState, useTap } from '../../ui/buttons/useTap';
import { LongText } from '../../ui/frames/LongText';
import { EnlargedPicture } from '../../ui/pictures/EnlargedPicture';
import { Picture, Portrait } from '../../ui/pictures/Picture';
import styles from './PostCard.module.css';

/** Which sheet is open over the list, and for which post. */
export interface Popup {
  is: 'options' | 'report' | 'delete' | 'comments';
  post: Post;
}

interface PostCardProps {
  post: Post;
  /** Called if the reader taps the author. Without it, the name is plain text. */
  MemberEvent?(member: { UserID: number }): void;
  /** Opens the options or the comments. Without it, there are no buttons for them. */
  open?(popup: Popup): void;
}

/** A post in the feed, in a group or on a profile. Memoised, so that changing one post doesn't redraw the others. */
export const PostCard = memo(function PostCard({ post, MemberEvent, open }: PostCardProps) {
  useMinute();
  const { Content, CreatedBy, CreatedOn, SchoolName, IMAGEBINARY, BadgeURL, Achievement, IssuedBy, IsAward, CommentCount } = post;
  const name = fullName(post);
  // The server stops counting at 1000.
  const comments = CommentCount > 999 ? '999+' : CommentCount;
  const [document, type] = IsAward ? [post.AwardURL, post.Mimetype] : [post.CertURL, post.CertMimetype];
  return (
    <li className={styles.post}>
      <div className={styles.header}>
        <Portrait picture={IMAGEBINARY} name={name} badge={BadgeURL} />
        <div className={styles.texts}>
          {MemberEvent ? (
            <button type="button" className={styles.author} dir="auto" onClick={() => MemberEvent({ UserID: CreatedBy })}>
              {name}
            </button>
          ) : (
            <strong className={styles.author} dir="auto">
              {name}
            </strong>
          )}
          <span className={styles.origin}>{inOneLine(SchoolName, timeAgo(parseServerTime(CreatedOn)))}</span>
        </div>
        {open && <IconButton Icon={Ellipsis} label={`Options for ${name}'s post`} onClick={() => open({ is: 'options', post })} />}
      </div>
      {Content && (
        <LongText name={`post ${post.POSTID}`} lines={6}>
          {Content}
        </LongText>
      )}
      {Achievement ? (
        <AchievementTile achievement={{ Title: Achievement, Issue_by: IssuedBy, RecivedDate: '', Column1: document, Mimetype: type }} />
      ) : (
        post.ContentURL && <PostPicture picture={post.ContentURL} />
      )}
      <div className={styles.answers}>
        <LikeButton post={post} />
        {open && (
          <button type="button" onClick={() => open({ is: 'comments', post })} aria-label={`${comments} ${CommentCount === 1 ? 'comment' : 'comments'}`}>
            <MessageCircle size={24} aria-hidden="true" />
            {comments || null}
          </button>
        )}
      </div>
    </li>
  );
});

function LikeButton({ post }: { post: Post }) {
  const { IsLiked, LikeCount } = post;
  const thumb = useRef<SVGSVGElement>(null);
  const { isBusy, tap } = useTap(LikeOnClick);

  function LikeOnClick(): Promise<void> {
    const isStill = matchMedia('(prefers-reduced-motion: reduce)').matches;
    if (!IsLiked && !isStill) thumb.current!.animate({ scale: [1, 1.25, 1] }, 200);
    return toggleLike(post);
  }

  return (
    <button type="button" onClick={tap} aria-pressed={IsLiked} aria-label={`${LikeCount} ${LikeCount === 1 ? 'like' : 'likes'}`} {...busyState(isBusy)}>
      <ThumbsUp ref={thumb} size={24} aria-hidden="true" />
      {LikeCount}
    </button>
  );
}

/** Width divided by height, from the size in the picture's address. */
function shapeOf(picture: string): number {
  const [, width, height] = /-(\d+)x(\d+)$/.exec(picture) ?? [];
  return Math.min(Math.max(Number(width) / Number(height) || widest, highest), widest);
}

const [highest, widest] = [4 / 5, 2];

function PostPicture({ picture }: { picture: string }) {
  const [isEnlarged, setIsEnlarged] = useState(false);
  return (
    <>
      <button type="button" className={styles.picture} onClick={() => setIsEnlarged(true)} aria-label="Enlarge the picture">
        <Picture picture={picture} ratio={String(shapeOf(picture))} />
      </button>
      {isEnlarged && <EnlargedPicture picture={picture} onClose={() => setIsEnlarged(false)} />}
    </>
  );
}
