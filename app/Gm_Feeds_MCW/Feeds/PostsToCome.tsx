import { TextToCome } from '../../ui/lists/ToCome';
import { Portrait } from '../../ui/pictures/Picture';
import styles from './PostCard.module.css';
import list from './PostList.module.css';

/** Grey placeholders while posts are loading. */
export function PostsToCome({ length = 3 }: { length?: number }) {
  return (
    <ul className={list.posts}>
      {Array.from({ length }, (_, place) => (
        <li key={place} className={styles.post}>
          <div className={styles.header}>
            <Portrait picture="" name="" />
            <div className={styles.texts}>
              <TextToCome width="45%" />
              <TextToCome width="70%" />
            </div>
          </div>
          <div className={styles.toCome}>
            <TextToCome width="95%" />
            <TextToCome width="60%" />
          </div>
        </li>
      ))}
    </ul>
  );
}
