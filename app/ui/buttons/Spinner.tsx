import { useSaidWhile } from '../../runtime/screens/useSaid';
import styles from './Spinner.module.css';

export function Spinner() {
  useSaidWhile(true, 'Please wait');
  return <span className={styles.spinner} aria-hidden="true" />;
}
