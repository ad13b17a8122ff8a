import { setTimeout as pause } from 'node:timers/promises';
import { run, type Sql, sql } from '../database';

/**
 * Repeats a statement that changes up to a hundred rows and returns them, until there are none left. Changing thousands of rows at
 * once would block the server, even if another process does it. After each step, others can write for as long as it took.
 */
export async function inSteps(statement: Sql): Promise<void> {
  for (let isDone = false; !isDone; ) {
    const start = performance.now();
    isDone = !run`${statement}`.length;
    await pause(performance.now() - start);
  }
}

export const deleteInSteps = (table: Sql, condition: Sql) =>
  inSteps(sql`DELETE FROM ${table} WHERE ID IN (SELECT ID FROM ${table} WHERE ${condition} LIMIT 100) RETURNING ID`);
