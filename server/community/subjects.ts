import { subjectsIn } from '../../app/Gm_Mentoring_MCS/subjects';
import { demand } from '../calls/replies';
import { all } from '../database';

const maxSubjects = 20;

export const allSubjects = () => all<{ ID: number; Name: string }>`SELECT ID, Name FROM Choice WHERE List = 'Expertise' AND IsActive ORDER BY ID`;

/** Checks that at least one subject was chosen, all of them are offered, and none appears twice. */
export function demandSubjects(chosen: string, offered: string): void {
  const names = subjectsIn(chosen);
  const known = new Set(subjectsIn(offered));
  demand(names.length, 'Please choose at least one subject.');
  demand(names.length <= maxSubjects, `Please choose at most ${maxSubjects} subjects.`);
  demand(new Set(names).size === names.length && names.every((name) => known.has(name)), 'Please choose the subjects from the list.');
}
