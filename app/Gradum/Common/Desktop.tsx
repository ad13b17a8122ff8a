import { type SyntheticEvent, useState } from 'react';
import styles from './Desktop.module.css';

/** Host names that work only on this computer. */
const ownMachine = /^(localhost$|127\.)/;

/** Shows the app at phone size in a frame, in front of the same hills as its splash screen. */
export function Desktop() {
  const [address] = useState(location.href);
  return (
    <main id="desktop" className={styles.desktop}>
      <div className={styles.words}>
        <h1>Gradum</h1>
        <p>Your school friends are closer than you think</p>
        {!ownMachine.test(location.hostname) && (
          <p className={styles.hint}>
            Gradum works best on a phone. Open this address there:
            <strong>{location.host}</strong>
          </p>
        )}
      </div>
      <iframe className={styles.phone} src={address} title="Gradum" onLoad={follow} />
    </main>
  );
}

/** Copies the title and address of the screen in the frame to the browser window. */
function follow({ currentTarget }: SyntheticEvent<HTMLIFrameElement>): void {
  const app = currentTarget.contentWindow!;
  function tell(): void {
    document.title = app.document.title;
    if (location.href !== app.location.href) history.replaceState(null, '', app.location.href);
  }
  new MutationObserver(tell).observe(app.document.querySelector('title')!, { childList: true });
  tell();
  app.focus();
}
