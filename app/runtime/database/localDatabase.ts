export type SqlValue = string | number | null;

export interface Statement {
  sql: string;
  /** The statement runs once for each row of values; without any, it runs once. */
  values?: SqlValue[][];
  /** The name of the table that the statement changes. */
  changes?: string;
}

export interface LocalDatabase {
  /** Runs the statements in one transaction and returns their rows. If there is a condition, nothing runs unless it returns a row. */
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

/** Reads and writes wait until `provideLocalDatabase` has been called. */
export { provideLocalDatabase };

export async function run(statements: Statement[], condition?: Statement): Promise<SqlValue[][]> {
  const changed = new Set(statements.flatMap(({ changes }) => changes ?? []));
  // Later reads run after these statements, so what was remembered is out of date.
  for (const table of changed) remembered.delete(table);
  const database = await provided;
  const rows = await database.run(statements, condition);
  for (const table of changed) {
    tellListeners(table, false);
    otherTabs?.postMessage(table);
  }
  return rows;
}

/** Calls the listener whenever a table has changed, in this tab or another one. */
export function onTableChanged(listener: TableListener): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** For each table, the results of all reads since its last change. */
const remembered = new Map<string, Map<string, Promise<SqlValue[][]>>>();

/** For data that nearly every call to the server needs: reads the database only if the table has changed. */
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
