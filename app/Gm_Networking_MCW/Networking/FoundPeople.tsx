import { ChevronRight, HeartHandshake, UserPlus } from 'lucide-react';
import { type Among, peopleAmong } from '../../Gm_Networking_MCS/members';
import { fullName, type Person } from '../../Gm_Networking_MCS/people';
import { useList } from '../../runtime/questions/list';
import { Card } from '../../ui/Card';
import { IconButton } from '../../ui/IconButton';
import { Pending } from '../../ui/Pending';
import { StatedList } from '../../ui/StatedList';
import { askToConnect } from './askToConnect';
import styles from './FoundPeople.module.css';
import { PersonRow } from './PersonRow';

interface FoundPeopleProps {
  /** What the member looks for. */
  sought: string;
  among?: Among;
  MemberDetailsEvent(person: Person): void;
  /** Opens the whole list; with it, only the first of many are shown here. */
  ViewAllEvent?(): void;
}

const few = 8;

/** Members in whose names occurs what was typed. */
export function FoundPeople({ sought, among = '', MemberDetailsEvent, ViewAllEvent }: FoundPeopleProps) {
  return (
    <StatedList list={useList(peopleAmong(among), sought)} empty="Nobody of that name.">
      {(rows) => (
        <Card isPadded={false}>
          <ul>
            {(ViewAllEvent ? rows.slice(0, few) : rows).map((person) => (
              <PersonRow
                key={person.UserID}
                person={person}
                typed={sought}
                hasSchool
                onClick={() => MemberDetailsEvent(person)}
                action={<Connection person={person} />}
              />
            ))}
          </ul>
          {ViewAllEvent && rows.length > few && (
            <button type="button" className={styles.all} onClick={ViewAllEvent}>
              View All Results of "{sought}"
              <ChevronRight size={20} aria-hidden="true" />
            </button>
          )}
        </Card>
      )}
    </StatedList>
  );
}

function Connection({ person }: { person: Person }) {
  if (person.IsClose) return <HeartHandshake className={styles.close} role="img" aria-label="In your close network" />;
  if (person.IsPending) return <Pending />;
  return <IconButton Icon={UserPlus} look="rose" label={`Add ${fullName(person)}`} onClick={() => askToConnect(person)} />;
}
