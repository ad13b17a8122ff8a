import type { ListState } from '../../runtime/questions/listState';

/** One of the things that a picker offers. */
export interface SelectOption {
  Code: string;
  Value: string;
}

/** False for the codes of a first option "Select", and of no option at all. */
export const isChoice = (code: string) => code !== '0' && code !== '';

/** What a picker says while it shows none of its choices. */
export const invitationIn = (options: SelectOption[]) => options.find(({ Code }) => !isChoice(Code))?.Value ?? 'Select';

/** The rows of a list as a picker offers them. */
export function optionsOf<Row extends { Id: number }>(list: ListState<Row>, nameOf: (row: Row) => string): SelectOption[] {
  if (list.is === 'ready') return list.rows.map((row) => ({ Code: String(row.Id), Value: nameOf(row) }));
  return [{ Code: '0', Value: list.is === 'loading' ? 'Loading…' : 'Select' }];
}
