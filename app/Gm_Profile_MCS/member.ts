import type { RowOf } from '../runtime/database/localTable';
import { useLocalRows } from '../runtime/questions/queries';
import { LocalLoginDetails } from './localTables';

/** The signed-in member. After signing out, only a remembered user name is left. `undefined` if there is neither, or until it has been read. */
export const useMember = (): RowOf<typeof LocalLoginDetails> | undefined => useLocalRows(LocalLoginDetails)?.[0];
