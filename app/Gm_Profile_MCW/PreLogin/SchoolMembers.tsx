import { SectionHeader } from '../../ui/frames/SectionHeader';
import { Strip } from '../../ui/frames/Strip';
import type { Person } from './FindPeopleRowItem';
import { PeopleCards } from './PeopleCards';

interface SchoolMembersProps {
  SchoolMemberData: Person[];
  PeopleConnectEvent(): void;
}

export function SchoolMembers({ SchoolMemberData, PeopleConnectEvent }: SchoolMembersProps) {
  if (!SchoolMemberData.length) return null;
  return (
    <section>
      <SectionHeader title="People from this school" />
      <Strip name="members">
        <PeopleCards people={SchoolMemberData} PeopleConnectEvent={PeopleConnectEvent} />
      </Strip>
    </section>
  );
}
