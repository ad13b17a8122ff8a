import { occursIn } from '../runtime/texts/search';

type Described = Record<'FName' | 'LName' | 'Title' | 'SCHOOLNAME' | 'EXPERTISE', string>;

/** Whether what somebody has typed occurs in what a list says of a mentor or a mentee. */
export const isFoundBy = (sought: string, { FName, LName, Title, SCHOOLNAME, EXPERTISE }: Described): boolean =>
  occursIn(sought, `${FName} ${LName}`, Title, SCHOOLNAME, EXPERTISE);
