import { type SyntheticEvent, useState } from 'react';
import styles from './Desktop.module.css';

/** An address that leads nowhere from another one. */
const ownMachine = /^(localhost$|127\.)/;

/** Shows the app as on a phone, in a page of its own, which lies on the hills of its first picture. */
export function Desktop() {
  const [address] = useState(location.href);
  return (
    <main id="desktop" className={styles.desktop}>
      <div className={styles.words}>
        <h1>Gradum</h1>
        <p>Your school friends are closer than you think</p>
        {!ownMachine.test(location.hostname) && (
          <p className={styles.hint}>
            Best on a phone: open this address there
            <strong>{location.host}</strong>
          </p>
        )}
      </div>
      <iframe className={styles.phone} src={address} title="Gradum" onLoad={follow} />
    </main>
  );
}

/** The browser shows and keeps the title and the address of the screen in the frame. */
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
