import { SquarePen } from 'lucide-react';
import { feed } from '../../Gm_Feeds_MCS/posts';
import { useMember } from '../../Gm_Profile_MCS/member';
import { useList } from '../../runtime/questions/list';
import { Portrait } from '../../ui/Picture';
import styles from './FeedMainBlock.module.css';
import { type PostEvents, PostList } from './PostList';

interface FeedMainBlockProps extends PostEvents {
  CreatePostEvent(): void;
}

/** The posts of the member's networks and groups, the newest first, below the way to a new one. */
export function FeedMainBlock({ CreatePostEvent, MemberEvent }: FeedMainBlockProps) {
  const posts = useList(feed);
  const member = useMember();
  return (
    <>
      <button type="button" className={styles.newPost} onClick={CreatePostEvent}>
        <Portrait picture={member?.profilepic ?? ''} name={member ? `${member.fname} ${member.lname}` : ''} size={55} />
        <span className={styles.text}>New Post</span>
        <span className={styles.pen}>
          <SquarePen size={24} aria-hidden="true" />
        </span>
      </button>
      <PostList posts={posts} empty="No posts yet. Write the first one." isCareful MemberEvent={MemberEvent} />
    </>
  );
}
