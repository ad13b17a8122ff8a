import { Binoculars, ChevronRight } from 'lucide-react';
import { Card } from '../../ui/frames/Card';
import styles from './HomeAccessibilty.module.css';

/** The button that opens the shortcuts. */
export function HomeAccessibilty({ ShowRegistrationAlertEvent }: { ShowRegistrationAlertEvent(IsShow: boolean): void }) {
  return (
    <Card isPadded={false}>
      <button type="button" className={styles.entry} onClick={() => ShowRegistrationAlertEvent(true)}>
        <Binoculars aria-hidden="true" />
        <span>Explore more of Gradum</span>
        <ChevronRight size={20} aria-hidden="true" />
      </button>
    </Card>
  );
}
