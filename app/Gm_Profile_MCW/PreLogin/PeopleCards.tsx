import { maxForGuests } from '../../Gm_Profile_MCS/serverActions';
import { FindPeopleRowItem, type Person } from './FindPeopleRowItem';
import styles from './PeopleCards.module.css';

interface PeopleCardsProps {
  people: Person[];
  PeopleConnectEvent(peopleListitem: Person): void;
}

/** The people that guests may see, as items for a strip. */
export const PeopleCards = ({ people, PeopleConnectEvent }: PeopleCardsProps) => (
  <>
    {people.map((person) => (
      <li key={person.UserID}>
        <FindPeopleRowItem PeopleList={person} PeopleConnectEvent={PeopleConnectEvent} />
      </li>
    ))}
    {people.length === maxForGuests && <li className={styles.end}>These are the first {maxForGuests}. Members can see everyone.</li>}
  </>
);
