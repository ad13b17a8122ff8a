import { cutAround } from '../runtime/search';
import styles from './Matched.module.css';

/** A text in which the letters looked for stand out. */
export function Matched({ text, typed }: { text: string; typed: string }) {
  const [before, found, after] = cutAround(typed, text);
  return (
    <>
      {before}
      {found && <mark className={styles.found}>{found}</mark>}
      {after}
    </>
  );
}
