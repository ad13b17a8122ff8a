import { useAnnouncedWhile } from '../../runtime/screens/useAnnounced';
import styles from './Spinner.module.css';

export function Spinner() {
  useAnnouncedWhile(true, 'Please wait');
  return <span className={styles.spinner} aria-hidden="true" />;
}
