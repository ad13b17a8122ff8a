import { Portrait } from '../../ui/pictures/Picture';
import styles from './FindSchoolRowItem.module.css';

interface FindSchoolRowItemProps {
  schoolbadge: string;
  /** Its first letters stand in for a badge that is missing. */
  SchoolName: string;
}

export function FindSchoolRowItem({ schoolbadge, SchoolName }: FindSchoolRowItemProps) {
  return (
    <span className={styles.badge}>
      <Portrait picture={schoolbadge} name={SchoolName} size={62} />
    </span>
  );
}
