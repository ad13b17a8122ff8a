import type { ListState } from '../runtime/questions/listState';
import { ActionButton } from './ActionButton';
import styles from './MissingLists.module.css';

/** Stands in a form whose pickers have nothing to offer: without its lists nobody can complete it. */
export function MissingLists({ lists }: { lists: ListState<unknown>[] }) {
  const failed = lists.filter((list) => list.is === 'failed');
  const retry = () => {
    for (const list of failed) list.retry();
  };
  if (!failed.length) return null;
  return (
    <div className={styles.missing} role="alert">
      <p>The lists to choose from are not here yet. {failed[0]!.why}</p>
      <ActionButton look="pill" onClick={retry}>
        Try again
      </ActionButton>
    </div>
  );
}
