import { SquarePen } from 'lucide-react';
import { PostsListItem } from '../../Gm_Feeds_IS/posts';
import { GetAllPost } from '../../Gm_Feeds_MCS/posts';
import { LocalLoginDetails } from '../../Gm_Profile_MCS/localTables';
import { usePagedList } from '../../runtime/questions/pagedList';
import { useLocalRows } from '../../runtime/questions/queries';
import { Portrait } from '../../ui/Picture';
import styles from './FeedMainBlock.module.css';
import { type PostEvents, PostList } from './PostList';

interface FeedMainBlockProps extends PostEvents {
  CreatePostEvent(): void;
}

/** The posts of the member's networks and groups, the newest first, below the way to a new one. */
export function FeedMainBlock({ CreatePostEvent, MemberEvent }: FeedMainBlockProps) {
  const posts = usePagedList({ name: 'feed', row: PostsListItem, key: 'POSTID', ask: GetAllPost });
  const member = useLocalRows(LocalLoginDetails)?.[0];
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
