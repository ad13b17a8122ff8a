/** Stands in the place of an answer that is not here yet. */
export type Waiting = { is: 'loading' } | { is: 'failed'; why: string; retry(): void };

/** A list is one of four things, and a screen shows something for each. */
export type ListState<Row> = Waiting | { is: 'empty' } | ReadyList<Row>;

interface ReadyList<Row> {
  is: 'ready';
  rows: Row[];
  rest?: RestOfList;
  /** For whoever shows but a part of a long list: tells which rows he shows, until he calls what it gives. */
  look?(rows: Row[]): () => void;
}

export type AnswerState<Answer> = Waiting | { is: 'ready'; answer: Answer };

/** The rows of a long list that are not on the phone yet. */
export interface RestOfList {
  is: 'to come' | 'loading' | 'failed';
  load(): void;
}

export function listOf<Row>(rows: Row[]): ListState<Row> {
  return rows.length ? { is: 'ready', rows } : { is: 'empty' };
}

/** How many rows are there already. */
export const countIn = <Row>(list: ListState<Row>) => (list.is === 'ready' ? list.rows.length : 0);

/** The list in an answer. */
export function listIn<Answer, Row>(state: AnswerState<Answer>, rowsOf: (answer: Answer) => Row[]): ListState<Row> {
  return state.is === 'ready' ? listOf(rowsOf(state.answer)) : state;
}

/** The list without the rows that `isShown` refuses. More of the others may still be to come. */
export function filtered<Row>(list: ListState<Row>, isShown: (row: Row) => boolean): ListState<Row> {
  if (list.is !== 'ready') return list;
  const rows = list.rows.filter(isShown);
  return rows.length || list.rest ? { ...list, rows } : { is: 'empty' };
}

/** The list with rows before it that the phone alone knows of. */
export function precededBy<Row>(first: Row[], list: ListState<Row>): ListState<Row> {
  if (!first.length) return list;
  return list.is === 'ready' ? { ...list, rows: [...first, ...list.rows] } : listOf(first);
}

/** The first rows of a list that is too long to show at once. */
export function firstOf<Row>(list: ListState<Row>, length: number, load: () => void): ListState<Row> {
  if (list.is !== 'ready' || list.rows.length <= length) return list;
  return { ...list, rows: list.rows.slice(0, length), rest: { is: 'to come', load } };
}
