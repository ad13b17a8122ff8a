import { one } from '../database';

type List = 'Class' | 'Batch' | 'EmpSector' | 'EmpStatus' | 'EmpType' | 'Qualification' | 'University' | 'StartYear' | 'EndYear' | 'Gender';

/** Whether an id stands in one of the lists that the forms choose from. A choice that was withdrawn stays good for those who made it. */
export function isChoice(List: List, ID: number): boolean {
  return !!one`SELECT 1 FROM Choice WHERE List = ${List} AND ID = ${ID}`;
}

/** Forms send 0 for what they leave open. */
export function isOpenOrChoice(List: List, ID: number): boolean {
  return ID === 0 || isChoice(List, ID);
}
