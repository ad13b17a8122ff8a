import type { AnswerState, ListState } from '../../runtime/questions/listState';
import { FormNotice } from './FormNotice';

/** Shown in a form if some of its lists couldn't be loaded. Without them, the form can't be completed. */
export function MissingLists({ lists }: { lists: (ListState<unknown> | AnswerState<unknown>)[] }) {
  const failed = lists.filter((list) => list.is === 'failed');
  const retry = () => {
    for (const list of failed) list.retry();
  };
  if (!failed.length) return null;
  return <FormNotice text={`Part of this form hasn't loaded yet. ${failed[0]!.why}`} action="Try again" onAction={retry} isAlert />;
}
