import { one, run } from '../database';
import { storePicture } from '../files/pictures';
import { groups } from './content/groups';
import { schools } from './content/schools';
import { daysAgo } from './dates';
import { idOf, type Member, miraId } from './members';
import { randomFrom } from './random';
import { drawScene } from './scene';

const waiting = 2;

export function fillGroups(members: Member[]): void {
  for (const [place, group] of [...groups.entries()].reverse()) {
    const random = randomFrom(place);
    const { school, years: [from, to] = [0, 9999], titles } = group.among;
    const fits = ({ schoolId, year, title }: Member) =>
      (!school || schools[schoolId - 1]!.shortName === school) && year >= from && year <= to && (!titles || titles.test(title));

    const founderId = idOf(members, group.founder ?? '');
    const ids = random.shuffled(members.flatMap((member, index) => (fits(member) && ![miraId, founderId].includes(index + 1) ? [index + 1] : [])));
    const administrator = founderId || ids.shift()!;
    const isMiras = administrator === miraId;
    const others = group.members - 1 - (group.mira === 'member' ? 1 : 0);
    const inside = ids.slice(0, isMiras ? Math.min(others, ids.length - waiting) : others);
    const founded = daysAgo(group.daysAgo);

    const { ID } = one<{ ID: number }>`
      INSERT INTO MemberGroup (Name, About, PictureID, IsOpen, FounderID, CreatedOn, UpdatedOn)
      VALUES (${group.name}, ${group.about}, ${storePicture(drawScene(group.subject, group.colours, place + 40))}, ${group.isOpen}, ${administrator}, ${founded}, ${founded})
      RETURNING ID`!;
    const standings = [[administrator, 'administrator', founded], ...inside.map((id) => [id, 'member', daysAgo(random.between(0, group.daysAgo))])];
    if (group.mira) standings.push([miraId, group.mira, daysAgo(random.between(0, 5))]);
    if (isMiras) standings.push(...ids.slice(inside.length, inside.length + waiting).map((id, index) => [id, 'asked', daysAgo(index + 0.5)]));
    run`
      INSERT INTO Standing (GroupID, MemberID, State, ChangedOn)
      SELECT ${ID}, value ->> 0, value ->> 1, value ->> 2 FROM json_each(${JSON.stringify(standings)})`;
  }
}
