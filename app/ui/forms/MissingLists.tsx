import type { AnswerState, ListState } from '../../runtime/questions/listState';
import { FormNotice } from './FormNotice';

/** Stands in a form whose lists did not come, without which nobody can complete it. */
export function MissingLists({ lists }: { lists: (ListState<unknown> | AnswerState<unknown>)[] }) {
  const failed = lists.filter((list) => list.is === 'failed');
  const retry = () => {
    for (const list of failed) list.retry();
  };
  if (!failed.length) return null;
  return <FormNotice text={`Part of this form isn't here yet. ${failed[0]!.why}`} action="Try again" onAction={retry} isAlert />;
}
