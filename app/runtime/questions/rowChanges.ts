import type { Kind } from '../records/record';

/** What becomes of a row; nothing where it leaves the lists. */
export type Change<Row> = (row: Row) => Row | undefined;

/** A change that lists show already, while the server is being told. */
export interface RowChange {
  row: Kind<unknown>;
  change: Change<unknown>;
}

let underWay: RowChange[] = [];
const listeners = new Set<() => void>();

function set(changes: RowChange[]): void {
  underWay = changes;
  for (const listener of listeners) listener();
}

export const begin = (change: RowChange) => set([...underWay, change]);
export const end = (change: RowChange) => set(underWay.filter((one) => one !== change));
export const changesUnderWay = () => underWay;

export function onRowChanges(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

export function withChanges<Row>(rows: Row[], row: Kind<Row>, changes: RowChange[]): Row[] {
  const own = changes.filter((one) => one.row === row).map(({ change }) => change as Change<Row>);
  return own.reduce((left, change) => left.flatMap((one) => change(one) ?? []), rows);
}
