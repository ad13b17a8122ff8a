import { SectionHeader } from '../../ui/frames/SectionHeader';
import type { Person } from './FindPeopleRowItem';
import { PeopleRows } from './PeopleRows';

interface SchoolMembersProps {
  SchoolMemberData: Person[];
  PeopleConnectEvent(): void;
}

export function SchoolMembers({ SchoolMemberData, PeopleConnectEvent }: SchoolMembersProps) {
  if (!SchoolMemberData.length) return null;
  return (
    <section>
      <SectionHeader title="People from this school" />
      <PeopleRows people={SchoolMemberData} PeopleConnectEvent={PeopleConnectEvent} />
    </section>
  );
}
