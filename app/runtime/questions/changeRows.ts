import type { Kind } from '../records/record';
import { askAndKeep, type Place } from './kept';
import type { Pages } from './list';
import { queryClient } from './queries';
import { renewAfterChange } from './renew';
import { begin, type Change, changesUnderWay, end, type RowChange, withChanges } from './rowChanges';

/** The kinds of which the lists know by themselves what has changed, until the last of the changes under way has ended. */
const told = new Set<Kind<any>>();
const refused = new Set<Kind<any>>();

/**
 * Changes the rows of a kind at once in every list, while `write` tells the server. When that fails, they are again as they
 * were, and asked for anew. A row may be changed twice, so `change` says what it becomes, not by how much it differs.
 */
export async function changeRows<Row, Answer>(row: Kind<Row>, change: Change<Row>, write: () => Promise<Answer>): Promise<Answer> {
  const made = { row, change } as RowChange;
  begin(made);
  try {
    const answer = await write();
    await keepChange(row, made);
    told.add(row);
    return answer;
  } catch (error) {
    refused.add(row);
    throw error;
  } finally {
    end(made);
    if (!changesUnderWay().length) renewOthers();
  }
}

function renewOthers(): void {
  const known = new Set([...told].filter((row) => !refused.has(row)));
  told.clear();
  refused.clear();
  void renewAfterChange(known);
}

async function keepChange<Row>(row: Kind<Row>, made: RowChange): Promise<void> {
  const lists = queryClient.getQueryCache().findAll({ predicate: ({ meta }) => meta?.row === row });
  for (const { queryKey, state, meta } of lists) {
    // An answer that is on its way does not know of the change.
    const isAsking = state.fetchStatus !== 'idle';
    if (isAsking) await queryClient.cancelQueries({ queryKey, exact: true });
    const changed = queryClient.setQueryData<Pages<Row>>(
      queryKey,
      (known) => known && { ...known, pages: known.pages.map((page) => ({ ...page, rows: withChanges(page.rows, row, [made]) })) },
    );
    const [, name, sought] = queryKey as string[];
    if (changed && !sought) await askAndKeep(name!, meta!.place as Place<Row[]>, async () => changed.pages[0]!.rows);
    if (isAsking) void queryClient.refetchQueries({ queryKey, exact: true });
  }
}
