import { onlineManager, QueryClient, type UseQueryResult, useQuery } from '@tanstack/react-query';
import { isOnline, onNetworkStatus } from '../../platform/network';
import { CallFailed } from '../calls/serverCall';
import { onTableChanged } from '../database/localDatabase';
import type { LocalTable, Query } from '../database/localTable';

/** Everything that screens have read, from the server and from the local tables. */
export const queryClient = new QueryClient({
  defaultOptions: { queries: { retry: isWorthARetry } },
});

/** Who has waited in vain is told so before he waits once more, and what was refused stays refused. */
function isWorthARetry(failures: number, error: unknown): boolean {
  return failures === 0 && error instanceof CallFailed && error.failure !== 'timeout';
}

// Without a network, questions to the server wait, and go out as soon as there is one.
onlineManager.setEventListener((setOnline) => {
  setOnline(isOnline());
  return onNetworkStatus(setOnline);
});

const localTables = 'local tables';

onTableChanged((table) => queryClient.invalidateQueries({ queryKey: [localTables, table] }));

/** The table's rows as they are now, read again whenever the table changes; `undefined` before the first read. */
export function useLocalRows<Row>(table: LocalTable<Row>, query?: Query<Row>): Row[] | undefined {
  return useLocalRead(table, query).data;
}

/** The same, for whoever must know whether a read is still under way. */
export function useLocalRead<Row>(table: LocalTable<Row>, query: Query<Row> = {}): UseQueryResult<Row[]> {
  return useQuery({
    queryKey: [localTables, table.name, query],
    queryFn: () => table.read(query),
    networkMode: 'always',
    staleTime: Number.POSITIVE_INFINITY,
    throwOnError: true,
  });
}
