import type { RowOf } from '../runtime/database/localTable';
import { useLocalRows } from '../runtime/questions/queries';
import { LocalLoginDetails } from './localTables';

/** The signed-in member, or what the phone remembers of the last one; nothing where there is none, and until it has been read. */
export const useMember = (): RowOf<typeof LocalLoginDetails> | undefined => useLocalRows(LocalLoginDetails)?.[0];
