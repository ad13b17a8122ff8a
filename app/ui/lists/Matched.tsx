import { type Beginning, cutAround } from '../../runtime/texts/search';
import styles from './Matched.module.css';

/** A text in which the letters looked for stand out. */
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
