import { SquarePen } from 'lucide-react';
import { useEffect, useRef } from 'react';
import { feed } from '../../Gm_Feeds_MCS/posts';
import { OwnPortrait } from '../../Gm_Profile_MCW/Profile/OwnPortrait';
import { useList } from '../../runtime/questions/list';
import { NothingHere } from '../../ui/lists/NothingHere';
import { FriendsScene } from '../../ui/pictures/Scene';
import styles from './FeedMainBlock.module.css';
import { type PostEvents, PostList } from './PostList';

interface FeedMainBlockProps extends PostEvents {
  CreatePostEvent(): void;
}

/** In pixels. The button hides only if the page is scrolled further than this. */
const behindHeader = 80;

/** Hides the button while the member scrolls down, and shows it again on the first scroll up. Returns the button's ref. */
function useAwayWhileReading() {
  const ref = useRef<HTMLButtonElement>(null);
  useEffect(() => {
    const page = document.documentElement;
    const button = ref.current!;
    let before = { top: page.scrollTop, height: page.scrollHeight };
    function scrolled(): void {
      const now = { top: page.scrollTop, height: page.scrollHeight };
      // The scroll position also changes when posts above the screen turn out taller than estimated. That must not count as scrolling by
      // the member. It can't happen at the top of the page.
      const isByHand = before.top === 0 || Math.abs(now.top - before.top) > Math.abs(now.height - before.height);
      if (isByHand) button.toggleAttribute('data-away', now.top > Math.max(before.top, behindHeader));
      before = now;
    }
    addEventListener('scroll', scrolled, { passive: true });
    return () => removeEventListener('scroll', scrolled);
  }, []);
  return ref;
}

/** Posts from the member's networks and groups, newest first, with a button to write one. */
export function FeedMainBlock({ CreatePostEvent, MemberEvent }: FeedMainBlockProps) {
  const posts = useList(feed);
  return (
    <>
      <button ref={useAwayWhileReading()} type="button" className={styles.newPost} onClick={CreatePostEvent}>
        <OwnPortrait size={55} />
        <span className={styles.text}>New Post</span>
        <span className={styles.pen}>
          <SquarePen size={24} aria-hidden="true" />
        </span>
      </button>
      <PostList
        posts={posts}
        empty={
          <NothingHere Scene={FriendsScene} action="New post" onAction={CreatePostEvent}>
            Be the first to write something.
          </NothingHere>
        }
        isCareful
        MemberEvent={MemberEvent}
      />
    </>
  );
}
