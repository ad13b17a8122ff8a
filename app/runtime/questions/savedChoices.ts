import { useMutation, useMutationState, useQuery } from '@tanstack/react-query';
import { freshness, questions, useWaiting } from './asking';
import { listOf } from './listState';
import { queryClient } from './queries';

/** What was chosen, with the key of its row. */
type Choice<Row, Key extends keyof Row> = Pick<Row, Key> & Partial<Row>;

interface SavedChoices<Row, Key extends keyof Row> {
  /** Names them on this phone. */
  name: string;
  /** The field by which rows are told apart. */
  key: Key;
  ask(): Promise<Row[]>;
  save(choice: Choice<Row, Key>): Promise<void>;
}

/**
 * Choices that the server keeps, each saved as soon as it is made. One is saved after the other, so
 * that the last one holds; where the server refuses one, that one alone is again as it was.
 */
export function useSavedChoices<Row extends object, Key extends keyof Row>({ name, key, ask, save }: SavedChoices<Row, Key>) {
  const queryKey = [questions, name];
  const query = useQuery({ queryKey, queryFn: ask, ...freshness() });
  const { data } = query;
  const waiting = useWaiting(name, query, !!data);
  const underWay = useMutationState({
    filters: { mutationKey: queryKey, status: 'pending' },
    select: ({ state }) => state.variables as Choice<Row, Key>,
  });
  const withChoice = (rows: Row[], choice: Choice<Row, Key>) => rows.map((row) => (row[key] === choice[key] ? { ...row, ...choice } : row));

  const { mutateAsync } = useMutation({
    mutationKey: queryKey,
    scope: { id: name },
    networkMode: 'always',
    async mutationFn(choice: Choice<Row, Key>) {
      await save(choice);
      // An answer that is on its way does not know of the change.
      await queryClient.cancelQueries({ queryKey });
      queryClient.setQueryData<Row[]>(queryKey, (rows) => rows && withChoice(rows, choice));
    },
  });

  return {
    list: data ? listOf(underWay.reduce(withChoice, data)) : waiting,
    choose: (row: Row, values: Partial<Row>) => mutateAsync({ ...values, [key]: row[key] } as Choice<Row, Key>),
  };
}
