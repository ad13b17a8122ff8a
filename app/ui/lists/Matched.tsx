import { type Beginning, cutAround } from '../../runtime/texts/search';
import styles from './Matched.module.css';

/** Highlights the search text in a text. */
export function Matched({ text, typed, from }: { text: string; typed: string; from?: Beginning }) {
  const [before, found, after] = cutAround(typed, text, from);
  return (
    <>
      {before}
      {found && <mark className={styles.found}>{found}</mark>}
      {after}
    </>
  );
}
