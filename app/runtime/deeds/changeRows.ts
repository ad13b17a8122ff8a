import { finalAnswer, OnItsWay } from '../calls/onItsWay';
import { type AnswerStorage, askAndKeep } from '../questions/kept';
import type { Pages } from '../questions/list';
import { queryClient } from '../questions/queries';
import { renewAfterChange, renewAfterPause } from '../questions/renew';
import { begin, type Change, end, type RowChange, withChanges } from '../questions/rowChanges';
import type { Kind } from '../records/record';

/**
 * The kinds of rows that the running `changeRows` changes. Its `write` may add another kind by calling `changeRows` itself, but only
 * before its first `await`.
 */
let kindsOfAct: Set<Kind<any>> | undefined;

/**
 * Changes rows in all lists at once, while `write` tells the server. If the server refuses, the change is undone and the lists are
 * reloaded. A change may be applied twice, so `change` must return the final state of a row, not add to it.
 */
export async function changeRows<Row, Answer>(row: Kind<Row>, change: Change<Row>, write: () => Promise<Answer>): Promise<Answer> {
  const made = { row, change, madeAt: Date.now() } as RowChange;
  begin(made);
  const outerKinds = kindsOfAct;
  const kinds = (outerKinds ?? new Set()).add(row);
  // `write` may call `changeRows` for rows of other kinds.
  kindsOfAct = kinds;
  const writing = write();
  kindsOfAct = outerKinds;

  let isLate = false;
  const answer = finalAnswer(writing, () => {
    isLate = true;
  });
  const changed = keepOrUndo(made, answer, () => keepChange(row, made, isLate));
  if (!outerKinds) {
    // The lists of these kinds are already up to date. After a refusal, everything is reloaded anyway.
    const renew = () => (isLate ? renewAfterPause() : renewAfterChange(kinds));
    void changed.then(renew, () => {});
  }
  try {
    await writing;
  } catch (error) {
    if (error instanceof OnItsWay) {
      // The app may be closed before the server can be reached. The next start must show the change too.
      await keepChange(row, made);
      throw new OnItsWay(changed, error.reason);
    }
  }
  return changed;
}

async function keepOrUndo<Answer>(made: RowChange, writing: Promise<Answer>, keep: () => Promise<void>): Promise<Answer> {
  try {
    const answer = await writing;
    await keep();
    return answer;
  } finally {
    end(made);
  }
}

/** Changes rows in all lists where they are out of date, after the server has sent something newer about them. */
export async function correctRows<Row>(row: Kind<Row>, change: (row: Row) => Row): Promise<void> {
  const isOld = (one: Row) => change(one) !== one;
  const lists = queryClient.getQueriesData<Pages<Row>>({ predicate: ({ meta }) => meta?.row === row });
  if (lists.some(([, known]) => known?.pages.some(({ rows }) => rows.some(isOld)))) await keepChange(row, { row, change, madeAt: Date.now() } as RowChange);
}

/**
 * Stores the change in all lists. Lists that were loaded after the change began may lack a row that it adds, so they are reloaded. After a
 * late change, this is left to `renewAfterPause`.
 */
async function keepChange<Row>(row: Kind<Row>, made: RowChange, isLate = false): Promise<void> {
  const lists = queryClient.getQueryCache().findAll({ predicate: ({ meta }) => meta?.row === row });
  for (const { queryKey, state, meta } of lists) {
    // An answer that is still loading may lack the change.
    const isAsking = state.fetchStatus !== 'idle';
    const { dataUpdatedAt: updatedAt } = state;
    // A list without any rows yet shouldn't have to wait for the next renewal.
    const canWait = !isLate || state.data !== undefined;
    if (isAsking && canWait) await queryClient.cancelQueries({ queryKey, exact: true });
    const changed = queryClient.setQueryData<Pages<Row>>(
      queryKey,
      (known) => known && { ...known, pages: known.pages.map((page) => ({ ...page, rows: withChanges(page.rows, row, [made]) })) },
      { updatedAt },
    );
    const [, name, searchText] = queryKey as string[];
    const storage = meta!.storage as AnswerStorage<Row[]>;
    // After a start without a connection, the phone knows only the rows that it has stored.
    const first = changed ? changed.pages[0]!.rows : await storage.read();
    if (first && !searchText) await askAndKeep(name!, storage, async () => withChanges(first, row, [made]));
    if (isLate) continue;
    if (isAsking) void queryClient.refetchQueries({ queryKey, exact: true });
    else if (updatedAt > made.madeAt) void queryClient.invalidateQueries({ queryKey, exact: true });
  }
}
