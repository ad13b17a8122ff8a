import type { AnswerState, ListState } from '../runtime/questions/listState';
import { ActionButton } from './ActionButton';
import styles from './MissingLists.module.css';

/** Stands in a form whose lists did not come, without which nobody can complete it. */
export function MissingLists({ lists }: { lists: (ListState<unknown> | AnswerState<unknown>)[] }) {
  const failed = lists.filter((list) => list.is === 'failed');
  const retry = () => {
    for (const list of failed) list.retry();
  };
  if (!failed.length) return null;
  return (
    <div className={styles.missing} role="alert">
      <p>A part of this form is not here yet. {failed[0]!.why}</p>
      <ActionButton look="pill" onClick={retry}>
        Try again
      </ActionButton>
    </div>
  );
}
