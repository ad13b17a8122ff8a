import styles from './Spinner.module.css';
import { useSaidWhile } from './useSaid';

/** Turns while somebody waits. */
export function Spinner() {
  useSaidWhile(true, 'Please wait');
  return <span className={styles.spinner} aria-hidden="true" />;
}
