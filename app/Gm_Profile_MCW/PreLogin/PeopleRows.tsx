import { maxForGuests } from '../../Gm_Profile_MCS/serverActions';
import { useVisitState } from '../../runtime/screens/visitState';
import { ActionButton } from '../../ui/buttons/ActionButton';
import { Card } from '../../ui/frames/Card';
import { FindPeopleRowItem, type Person } from './FindPeopleRowItem';
import styles from './PeopleRows.module.css';

const shownAtFirst = 5;

interface PeopleRowsProps {
  people: Person[];
  PeopleConnectEvent(peopleListitem: Person): void;
}

/** The first few people, with a button to show the rest. */
export function PeopleRows({ people, PeopleConnectEvent }: PeopleRowsProps) {
  const [isWhole, setIsWhole] = useVisitState('all people', false);
  const shown = isWhole ? people : people.slice(0, shownAtFirst);
  return (
    <Card isPadded={false}>
      <ul>
        {shown.map((person) => (
          <FindPeopleRowItem key={person.UserID} PeopleList={person} PeopleConnectEvent={PeopleConnectEvent} />
        ))}
      </ul>
      {shown.length < people.length && (
        <div className={styles.more}>
          <ActionButton look="plain" onClick={() => setIsWhole(true)}>
            Show more
          </ActionButton>
        </div>
      )}
      {isWhole && people.length === maxForGuests && <p className={styles.end}>These are the first {maxForGuests}. Members can see everyone.</p>}
    </Card>
  );
}
