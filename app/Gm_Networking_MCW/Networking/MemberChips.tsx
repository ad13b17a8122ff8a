import { fullName, type Person } from '../../Gm_Networking_MCS/people';
import { ActionButton } from '../../ui/buttons/ActionButton';
import { Chip } from '../../ui/frames/Chip';
import { Portrait } from '../../ui/pictures/Picture';
import styles from './MemberChips.module.css';

interface MemberChipsProps<Row> {
  people: Row[];
  /** The total number of people. */
  count: number;
  onRemove(person: Row): void;
  onViewAll(): void;
}

/** More chips would push the rest of the form off the screen. */
const maxChips = 12;

/** The people in a group as chips with a remove button, and a link to those who don't fit. */
export function MemberChips<Row extends Person>({ people, count, onRemove, onViewAll }: MemberChipsProps<Row>) {
  return (
    <ul className={styles.members}>
      {people.slice(0, maxChips).map((person) => (
        <Chip
          key={person.UserID}
          picture={<Portrait picture={person.IMAGEBINARY} name={fullName(person)} size={34} />}
          label={`Remove ${fullName(person)}`}
          onRemove={() => onRemove(person)}
        >
          {person.FName}
        </Chip>
      ))}
      {count > maxChips && (
        <li>
          <ActionButton look="plain" onClick={onViewAll}>
            View all {count}
          </ActionButton>
        </li>
      )}
    </ul>
  );
}
