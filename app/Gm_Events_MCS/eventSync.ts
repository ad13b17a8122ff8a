import type { Statement } from '../runtime/database/localDatabase';
import { askForList } from '../runtime/questions/list';
import { allEvents } from './events';

/** The list writes its table itself. */
export async function SyncEventList(): Promise<Statement[]> {
  await askForList(allEvents);
  return [];
}
