import { focusManager, onlineManager, type Query } from '@tanstack/react-query';
import { serverState } from '../calls/serverCall';
import { questions } from './asking';
import { queryClient } from './queries';

const secondsBetween = 5;

/** For each query, the server's state when the last request was sent. */
const askedIn = new WeakMap<Query, string>();
/** For each query, the server's state when the answer on the screen was requested. */
const answeredIn = new WeakMap<Query, string>();

const isLive = ({ observers }: Query) => observers.some(({ options }) => options.meta?.isLive);

const shownAtRest = () => queryClient.getQueryCache().findAll({ queryKey: [questions], type: 'active', fetchStatus: 'idle', predicate: isLive });

const refetch = ({ queryKey }: Query) => queryClient.refetchQueries({ queryKey, exact: true });

/**
 * While a screen shows answers that others can change, requests one of them every few seconds. Its reply also says whether anything
 * at all has changed on the server; if not, the others don't need to be requested.
 */
export function keepLive(): void {
  queryClient.getQueryCache().subscribe((event) => {
    if (event.type !== 'updated') return;
    const { query, action } = event;
    // Loading another page says nothing about earlier pages, and the server may disagree with what the phone changed by itself.
    if (action.type === 'fetch') askedIn.set(query, action.meta?.fetchMore ? '' : serverState());
    if (action.type === 'success') answeredIn.set(query, action.manual ? '' : askedIn.get(query)!);
  });
  setInterval(askForNews, secondsBetween * 1000);
}

async function askForNews(): Promise<void> {
  const atRest = shownAtRest();
  const first = atRest.find(({ state }) => !state.error) ?? atRest[0];
  if (!first || !focusManager.isFocused() || !onlineManager.isOnline()) return;
  await refetch(first);
  // If the server is in trouble, more requests from every phone would keep it there.
  if (first.state.error) return;
  const state = serverState();
  const holds = (query: Query) => query === first || (state && !query.state.error && answeredIn.get(query) === state);
  for (const query of shownAtRest()) if (!holds(query)) void refetch(query);
}
