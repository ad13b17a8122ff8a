import { focusManager, onlineManager, type Query } from '@tanstack/react-query';
import { serverState } from '../calls/serverCall';
import { questions } from './asking';
import { queryClient } from './queries';

const secondsBetween = 5;

/** For each question, the state in which the server was when it was asked last, and when the answer on show was asked for. */
const askedIn = new WeakMap<Query, string>();
const answeredIn = new WeakMap<Query, string>();

const isLive = ({ observers }: Query) => observers.some(({ options }) => options.meta?.isLive);

const shownAtRest = () => queryClient.getQueryCache().findAll({ queryKey: [questions], type: 'active', fetchStatus: 'idle', predicate: isLive });

const askAnew = ({ queryKey }: Query) => queryClient.refetchQueries({ queryKey, exact: true });

/**
 * Asks every few seconds for what others change at any moment, while somebody looks at it. The first answer also tells whether
 * anybody has written anything on the server. Where nobody has, all other answers still hold, and are not asked for.
 */
export function keepLive(): void {
  queryClient.getQueryCache().subscribe((event) => {
    if (event.type !== 'updated') return;
    const { query, action } = event;
    // A further page says nothing of those before it, and what the phone has changed by itself the server may see otherwise.
    if (action.type === 'fetch') askedIn.set(query, action.meta?.fetchMore ? '' : serverState());
    if (action.type === 'success') answeredIn.set(query, action.manual ? '' : askedIn.get(query)!);
  });
  setInterval(askForNews, secondsBetween * 1000);
}

async function askForNews(): Promise<void> {
  const [first] = shownAtRest();
  if (!first || !focusManager.isFocused() || !onlineManager.isOnline()) return;
  await askAnew(first);
  const state = !first.state.error && serverState();
  const holds = (query: Query) => query === first || (state && !query.state.error && answeredIn.get(query) === state);
  for (const query of shownAtRest()) if (!holds(query)) void askAnew(query);
}
