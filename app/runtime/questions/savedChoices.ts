import { useMutation, useMutationState, useQuery } from '@tanstack/react-query';
import { freshness, questions, useWaiting } from './asking';
import { listOf } from './listState';
import { queryClient } from './queries';

interface SavedChoices<Row> {
  /** Names them on this phone. */
  name: string;
  /** The field by which rows are told apart. */
  key: keyof Row;
  ask(): Promise<Row[]>;
  /** Takes the whole row, with the change in it. */
  save(row: Row): Promise<void>;
}

interface Change<Row> {
  key: unknown;
  values: Partial<Row>;
}

/**
 * Choices that the server keeps, each saved as soon as it is made. One is saved after the other, so
 * that the last one holds; where the server refuses one, that one alone is again as it was.
 */
export function useSavedChoices<Row extends object>({ name, key, ask, save }: SavedChoices<Row>) {
  const queryKey = [questions, name];
  const query = useQuery({ queryKey, queryFn: ask, ...freshness() });
  const { data } = query;
  const waiting = useWaiting(name, query, !!data);
  const underWay = useMutationState({
    filters: { mutationKey: queryKey, status: 'pending' },
    select: ({ state }) => state.variables as Change<Row>,
  });
  const withChange = (rows: Row[], { key: changed, values }: Change<Row>) => rows.map((row) => (row[key] === changed ? { ...row, ...values } : row));

  const { mutateAsync } = useMutation({
    mutationKey: queryKey,
    scope: { id: name },
    networkMode: 'always',
    async mutationFn(change: Change<Row>) {
      const saved = withChange(queryClient.getQueryData<Row[]>(queryKey) ?? [], change).find((row) => row[key] === change.key);
      if (saved) await save(saved);
      // An answer that is on its way does not know of the change.
      await queryClient.cancelQueries({ queryKey });
      queryClient.setQueryData<Row[]>(queryKey, (rows) => rows && withChange(rows, change));
    },
  });

  return {
    list: data ? listOf(underWay.reduce(withChange, data)) : waiting,
    choose: (row: Row, values: Partial<Row>) => mutateAsync({ key: row[key], values }),
  };
}
