/** What to show while there is no answer. */
export type Waiting = { is: 'loading' } | { is: 'failed'; why: string; retry(): void };

/** A list is in one of four states, and every screen must show something for each. */
export type ListState<Row> = Waiting | { is: 'empty' } | ReadyList<Row>;

interface ReadyList<Row> {
  is: 'ready';
  rows: Row[];
  rest?: RestOfList;
  /** For screens that show only part of a long list: reports the rows on show. Call the returned function when they are hidden. */
  look?(rows: Row[]): () => void;
}

export type AnswerState<Answer> = Waiting | { is: 'ready'; answer: Answer };

/** The rows of a long list that haven't been loaded yet. */
export interface RestOfList {
  is: 'to come' | 'loading' | 'failed';
  load(): void;
}

export function listOf<Row>(rows: Row[]): ListState<Row> {
  return rows.length ? { is: 'ready', rows } : { is: 'empty' };
}

/** The number of rows loaded so far. */
export const countIn = <Row>(list: ListState<Row>) => (list.is === 'ready' ? list.rows.length : 0);

/** Turns an answer into a list. */
export function listIn<Answer, Row>(state: AnswerState<Answer>, rowsOf: (answer: Answer) => Row[]): ListState<Row> {
  return state.is === 'ready' ? listOf(rowsOf(state.answer)) : state;
}

/** Hides the rows that `isShown` rejects. More of the others may still load. */
export function filtered<Row>(list: ListState<Row>, isShown: (row: Row) => boolean): ListState<Row> {
  if (list.is !== 'ready') return list;
  const rows = list.rows.filter(isShown);
  return rows.length || list.rest ? { ...list, rows } : { is: 'empty' };
}

/** Adds rows at the top that exist only on the phone. */
export function precededBy<Row>(first: Row[], list: ListState<Row>): ListState<Row> {
  if (!first.length) return list;
  return list.is === 'ready' ? { ...list, rows: [...first, ...list.rows] } : listOf(first);
}

/** Only the first rows of a list that is too long to show at once. */
export function firstOf<Row>(list: ListState<Row>, length: number, load: () => void): ListState<Row> {
  if (list.is !== 'ready' || list.rows.length <= length) return list;
  return { ...list, rows: list.rows.slice(0, length), rest: { is: 'to come', load } };
}
