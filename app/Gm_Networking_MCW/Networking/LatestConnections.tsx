import { closeNetwork } from '../../Gm_Networking_MCS/members';
import type { Person } from '../../Gm_Networking_MCS/people';
import { useList } from '../../runtime/questions/list';
import { Card } from '../../ui/frames/Card';
import { SectionHeader } from '../../ui/frames/SectionHeader';
import { NothingHere } from '../../ui/lists/NothingHere';
import { StatedList } from '../../ui/lists/StatedList';
import { FriendsScene } from '../../ui/pictures/Scene';
import { PersonRow } from './PersonRow';

const few = 10;

/** Shown before the member has typed anything: most searches are for somebody they already know. */
export function LatestConnections({ MemberDetailsEvent }: { MemberDetailsEvent(person: Person): void }) {
  return (
    <StatedList list={useList(closeNetwork)} empty={<NothingHere Scene={FriendsScene}>Who did you sit next to? Enter a name.</NothingHere>}>
      {(people) => (
        <section aria-label="Recent connections">
          <SectionHeader title="Recent connections" />
          <Card isPadded={false}>
            <ul>
              {people.slice(0, few).map((person) => (
                <PersonRow key={person.UserID} person={person} hasSchool onClick={() => MemberDetailsEvent(person)} />
              ))}
            </ul>
          </Card>
        </section>
      )}
    </StatedList>
  );
}
