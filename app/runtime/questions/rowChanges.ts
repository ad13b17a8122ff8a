import type { Kind } from '../records/record';
import { store } from '../store';

/** Returns the changed row, or `undefined` to remove it from the lists. */
export type Change<Row> = (row: Row) => Row | undefined;

/** A change that lists already show while the server is being told. */
export interface RowChange {
  row: Kind<unknown>;
  change: Change<unknown>;
  madeAt: number;
}

const underWay = store<RowChange[]>([]);

export const begin = (change: RowChange) => underWay.set([...underWay.get(), change]);
export const end = (change: RowChange) => underWay.set(underWay.get().filter((one) => one !== change));
export const useChangesUnderWay = underWay.use;

export function withChanges<Row>(rows: Row[], row: Kind<Row>, changes: RowChange[]): Row[] {
  const own = changes.filter((one) => one.row === row).map(({ change }) => change as Change<Row>);
  return own.reduce((left, change) => left.flatMap((one) => change(one) ?? []), rows);
}
