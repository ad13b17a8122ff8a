import type { RestOfList } from '../../runtime/questions/listState';
import { ActionButton } from '../buttons/ActionButton';
import { Spinner } from '../buttons/Spinner';
import styles from './LoadMore.module.css';
import { whenNear } from './whenNear';

/** Comes after the last loaded row, and loads the next page when it gets near the screen. */
export function LoadMore({ rest: { is, load } }: { rest: RestOfList }) {
  if (is === 'failed') {
    return (
      <div className={styles.end} role="alert">
        <p>We couldn't load the rest.</p>
        <ActionButton look="pill" onClick={load}>
          Try again
        </ActionButton>
      </div>
    );
  }
  return (
    <div className={styles.end} ref={(end) => (end && is === 'to come' ? whenNear(end, load) : undefined)}>
      <output className={styles.spinner} aria-label="Loading more">
        <Spinner />
      </output>
    </div>
  );
}
