import type { Statement } from '../runtime/database/localDatabase';
import { askForList } from '../runtime/questions/list';
import { allEvents } from './events';

/** Returns no statements: loading the list already fills its table. */
export async function SyncEventList(): Promise<Statement[]> {
  await askForList(allEvents);
  return [];
}
