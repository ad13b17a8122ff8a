import styles from './ErrorPage.module.css';

/** Browsers give what the app needs, such as an encrypted database, only to pages that nobody could have changed on their way. */
export function UnsafeAddress() {
  return (
    <main className={styles.page}>
      <h1>Gradum needs HTTPS</h1>
      <p>Please open the address that begins with https://. Without it, others could read your password.</p>
    </main>
  );
}
