import { onlineManager, QueryClient, type UseQueryResult, useQuery } from '@tanstack/react-query';
import { isOnline, onNetworkStatus } from '../../platform/network';
import { CallFailed } from '../calls/serverCall';
import { onTableChanged } from '../database/localDatabase';
import type { LocalTable, Query } from '../database/localTable';

/** Caches everything that screens have read, from the server and from the local tables. */
export const queryClient = new QueryClient({
  defaultOptions: { queries: { retry: isWorthARetry } },
});

/** Retries once, but not after a refusal or a timeout. After a timeout, the user has waited long enough, and is told first. */
function isWorthARetry(failures: number, error: unknown): boolean {
  return failures === 0 && error instanceof CallFailed && error.failure !== 'timeout';
}

// While the phone is offline, queries wait. They are sent as soon as it is online.
onlineManager.setEventListener((setOnline) => {
  setOnline(isOnline());
  return onNetworkStatus(setOnline);
});

const localTables = 'local tables';

onTableChanged((table) => queryClient.invalidateQueries({ queryKey: [localTables, table] }));

/** The table's current rows, read again after every change; `undefined` until the first read. */
export function useLocalRows<Row>(table: LocalTable<Row>, query?: Query<Row>): Row[] | undefined {
  return useLocalRead(table, query).data;
}

/** The same, with the state of the read. */
export function useLocalRead<Row>(table: LocalTable<Row>, query: Query<Row> = {}): UseQueryResult<Row[]> {
  return useQuery({
    queryKey: [localTables, table.name, query],
    queryFn: () => table.read(query),
    networkMode: 'always',
    staleTime: Number.POSITIVE_INFINITY,
    throwOnError: true,
  });
}
