import { type Kind, list } from '../records/record';
import { keepAnswer } from './keptAnswers';
import type { Pages } from './pagedList';
import { queryClient } from './queries';

/** What becomes of a row; nothing where it leaves the lists. */
type Change<Row> = (row: Row) => Row | undefined;

interface RowChange {
  row: Kind<unknown>;
  change: Change<unknown>;
}

let underWay: RowChange[] = [];
const listeners = new Set<() => void>();

function setUnderWay(changes: RowChange[]): void {
  underWay = changes;
  for (const listener of listeners) listener();
}

export const changesUnderWay = () => underWay;

export function onRowChanges(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

export function withChanges<Row>(rows: Row[], row: Kind<Row>, changes: RowChange[]): Row[] {
  const own = changes.filter((one) => one.row === row).map(({ change }) => change as Change<Row>);
  return own.reduce((left, change) => left.flatMap((one) => change(one) ?? []), rows);
}

/**
 * Changes the rows of a kind at once in every paged list, while `write` tells the server. When that
 * fails, they are again as they were. A row may be changed twice, so `change` says what it becomes,
 * not by how much it differs.
 */
export async function changeRows<Row, Answer>(row: Kind<Row>, change: Change<Row>, write: () => Promise<Answer>): Promise<Answer> {
  const made = { row, change } as RowChange;
  setUnderWay([...underWay, made]);
  try {
    const answer = await write();
    await keepChange(row, made);
    return answer;
  } finally {
    setUnderWay(underWay.filter((one) => one !== made));
  }
}

async function keepChange<Row>(row: Kind<Row>, made: RowChange): Promise<void> {
  const lists = queryClient.getQueryCache().findAll({ predicate: ({ meta }) => meta?.row === row });
  for (const { queryKey, state } of lists) {
    // An answer that is on its way does not know of the change.
    const isAsking = state.fetchStatus !== 'idle';
    if (isAsking) await queryClient.cancelQueries({ queryKey, exact: true });
    const changed = queryClient.setQueryData<Pages<Row>>(
      queryKey,
      (known) => known && { ...known, pages: known.pages.map((page) => ({ ...page, rows: withChanges(page.rows, row, [made]) })) },
    );
    const [, name, sought] = queryKey as string[];
    if (changed && !sought) await keepAnswer(name!, list(row), async () => changed.pages[0]!.rows);
    if (isAsking) void queryClient.refetchQueries({ queryKey, exact: true });
  }
}
