import { Portrait } from '../../ui/pictures/Picture';
import styles from './FindSchoolRowItem.module.css';

interface FindSchoolRowItemProps {
  schoolbadge: string;
  /** Its initials are shown if there is no badge. */
  SchoolName: string;
}

export function FindSchoolRowItem({ schoolbadge, SchoolName }: FindSchoolRowItemProps) {
  return (
    <span className={styles.badge}>
      <Portrait picture={schoolbadge} name={SchoolName} size={62} />
    </span>
  );
}
