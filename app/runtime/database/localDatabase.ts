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
  const changed = new Set(statements.flatMap(({ changes }) => changes ?? []));
  // Whoever reads from now on comes after these statements.
  for (const table of changed) remembered.delete(table);
  const database = await provided;
  const rows = await database.run(statements, condition);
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

/** The answers to what has been read of each table since it changed. */
const remembered = new Map<string, Map<string, Promise<SqlValue[][]>>>();

/** Reads what nearly every call to the server needs to know, and asks the database only when the table has changed. */
export function recall(table: string, statement: Statement): Promise<SqlValue[][]> {
  const answers = remembered.get(table) ?? new Map<string, Promise<SqlValue[][]>>();
  remembered.set(table, answers);
  const question = JSON.stringify(statement);
  const answer = answers.get(question) ?? run([statement]);
  answers.set(question, answer);
  answer.catch(() => answers.delete(question));
  return answer;
}

function tellListeners(table: string, isByOtherTab: boolean): void {
  remembered.delete(table);
  for (const listener of listeners) listener(table, isByOtherTab);
}
