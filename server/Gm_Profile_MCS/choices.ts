import { one } from '../database';

type List = 'Class' | 'Batch' | 'EmpSector' | 'EmpStatus' | 'EmpType' | 'Qualification' | 'University' | 'StartYear' | 'EndYear' | 'Gender';

/** Whether a list in a form has an option with this id. Withdrawn options stay valid for members who have chosen them. */
export function isChoice(List: List, ID: number): boolean {
  return !!one`SELECT 1 FROM Choice WHERE List = ${List} AND ID = ${ID}`;
}

/** The same, but 0 is valid too: forms send it if nothing was chosen. */
export function isOpenOrChoice(List: List, ID: number): boolean {
  return ID === 0 || isChoice(List, ID);
}
