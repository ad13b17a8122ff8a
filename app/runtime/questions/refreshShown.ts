import { onlineManager } from '@tanstack/react-query';
import { CallFailed } from '../calls/serverCall';
import { questions } from './asking';
import { firstPage, type Pages } from './list';
import { queryClient } from './queries';

const shown = { queryKey: [questions], type: 'active' } as const;
const patienceSeconds = 20;

/** Reloads everything on the screen, for "pull to refresh". Fails if one of the answers does. */
export async function refreshShown(): Promise<void> {
  if (!onlineManager.isOnline()) throw new CallFailed('unreachable', 'The phone is offline');
  queryClient.setQueriesData<Pages<unknown>>({ ...shown, predicate: ({ meta }) => !!meta?.row }, firstPage);
  const tooLate = new Promise<never>((_, reject) => setTimeout(reject, patienceSeconds * 1000, new CallFailed('timeout', 'The answers are late')));
  // Silently, so that code that waits for one of these answers gets the new one.
  void queryClient.cancelQueries(shown, { silent: true });
  await Promise.race([queryClient.refetchQueries(shown, { throwOnError: true }), tooLate]);
}
