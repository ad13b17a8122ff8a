import type { ListState } from '../../runtime/questions/listState';

/** An option in a picker. */
export interface SelectOption {
  Code: string;
  Value: string;
}

/** False for the code of the option "Select", and for an empty one. */
export const isChoice = (code: string) => code !== '0' && code !== '';

/** What a picker shows while nothing is chosen. */
export const invitationIn = (options: SelectOption[]) => options.find(({ Code }) => !isChoice(Code))?.Value ?? 'Select';

/** Converts the rows of a list to options for a picker. */
export function optionsOf<Row extends { Id: number }>(list: ListState<Row>, nameOf: (row: Row) => string): SelectOption[] {
  if (list.is === 'ready') return list.rows.map((row) => ({ Code: String(row.Id), Value: nameOf(row) }));
  return [{ Code: '0', Value: list.is === 'loading' ? 'Loading…' : 'Select' }];
}
