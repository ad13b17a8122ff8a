export type SqlValue = string | number | null;

export interface Statement {
  sql: string;
  /** The statement runs once for each row of values, or once without any. */
  values?: SqlValue[][];
  /** The table that it changes. */
  changes?: string;
}

export interface LocalDatabase {
  /**
   * Runs the statements in one transaction and gives the rows that they return. With a condition,
   * nothing runs unless the condition returns a row.
   */
  run(statements: Statement[], condition?: Statement): Promise<SqlValue[][]>;
}

let provideLocalDatabase: (database: LocalDatabase) => void;
const provided = new Promise<LocalDatabase>((resolve) => {
  provideLocalDatabase = resolve;
});
type TableListener = (table: string, isByOtherTab: boolean) => void;
const listeners = new Set<TableListener>();
const otherTabs = typeof BroadcastChannel === 'undefined' ? undefined : new BroadcastChannel('local tables');

if (otherTabs) otherTabs.onmessage = ({ data }) => tellListeners(data, true);

/** Every read and write waits until `provideLocalDatabase` has been called. */
export { provideLocalDatabase };

export async function run(statements: Statement[], condition?: Statement): Promise<SqlValue[][]> {
  const database = await provided;
  const rows = await database.run(statements, condition);
  const changed = new Set(statements.flatMap(({ changes }) => changes ?? []));
  for (const table of changed) {
    tellListeners(table, false);
    otherTabs?.postMessage(table);
  }
  return rows;
}

/** Hears of every table that this tab or another one has changed. */
export function onTableChanged(listener: TableListener): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

function tellListeners(table: string, isByOtherTab: boolean): void {
  for (const listener of listeners) listener(table, isByOtherTab);
}
