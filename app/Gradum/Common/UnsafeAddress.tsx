import styles from './ErrorPage.module.css';

/** Browsers offer some features that the app needs, such as encrypted storage, only over HTTPS. */
export function UnsafeAddress() {
  return (
    <main className={styles.page}>
      <h1>Gradum needs HTTPS</h1>
      <p>Please open the address that begins with https://. Without it, others could read your password.</p>
    </main>
  );
}
