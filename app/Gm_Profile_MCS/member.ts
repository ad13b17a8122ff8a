import type { RowOf } from '../runtime/database/localTable';
import { useLocalRows } from '../runtime/questions/queries';
import { LocalLoginDetails } from './localTables';

/** The signed-in member or, after signing out, what the phone remembers of them; `undefined` until it has been read, or if there is nothing. */
export const useMember = (): RowOf<typeof LocalLoginDetails> | undefined => useLocalRows(LocalLoginDetails)?.[0];
