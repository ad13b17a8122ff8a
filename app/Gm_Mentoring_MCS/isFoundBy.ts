import { occursIn } from '../runtime/texts/search';

type Described = Record<'FName' | 'LName' | 'Title' | 'SCHOOLNAME' | 'EXPERTISE', string>;

/** Whether the search text occurs in any of the details shown for a mentor or mentee. */
export const isFoundBy = (searchText: string, { FName, LName, Title, SCHOOLNAME, EXPERTISE }: Described): boolean =>
  occursIn(searchText, `${FName} ${LName}`, Title, SCHOOLNAME, EXPERTISE);
