import { type ReactNode, useId } from 'react';
import { useVisitState } from '../../runtime/screens/visitState';
import styles from './LifeSection.module.css';

interface LifeSectionProps {
  title: string;
  /** At the end of the title's line: a button, or a few words. */
  aside?: ReactNode;
  children?: ReactNode;
}

/** A part of a profile. It stands in a card without padding, alone or with others. */
export function LifeSection({ title, aside, children }: LifeSectionProps) {
  const titleId = useId();
  return (
    <section className={styles.section} aria-labelledby={titleId}>
      <div className={styles.header}>
        <h2 id={titleId}>{title}</h2>
        {aside}
      </div>
      {children}
    </section>
  );
}

const atATime = 2;

interface FewAtFirstProps<Row> {
  /** Tells the lists of a screen apart. */
  name: string;
  rows: Row[];
  /** What the button says. */
  more?: string;
  /** Draws a row as a list item, with its key. */
  children(row: Row): ReactNode;
}

/** Two rows, and two more with each tap. Whoever comes back to the screen finds as many as he left. */
export function FewAtFirst<Row>({ name, rows, more = 'Show more', children }: FewAtFirstProps<Row>) {
  const [count, setCount] = useVisitState(`rows of ${name}`, atATime);
  return (
    <>
      <ul className={styles.rows}>{rows.slice(0, count).map(children)}</ul>
      {rows.length > count && (
        <button type="button" className={styles.more} onClick={() => setCount(count + atATime)} aria-label={`${more}: ${name}`}>
          {more}
        </button>
      )}
    </>
  );
}
