import styles from './Spinner.module.css';

/** Turns while somebody waits. What is waited for is said beside it. */
export const Spinner = () => <span className={styles.spinner} aria-hidden="true" />;
