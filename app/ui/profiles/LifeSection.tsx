import { type ReactNode, useId } from 'react';
import { useVisitState } from '../../runtime/screens/visitState';
import styles from './LifeSection.module.css';

interface LifeSectionProps {
  title: string;
  /** Shown at the end of the title: a button, or a few words. */
  aside?: ReactNode;
  children?: ReactNode;
}

/** A section of a profile. Put it in a card without padding, alone or with others. */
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
  /** Must be different for each list on a screen. */
  name: string;
  rows: Row[];
  /** The text on the button. */
  more?: string;
  /** Returns a list item with a key. */
  children(row: Row): ReactNode;
}

/** Shows two rows, and two more with each tap. The number is restored when the user comes back to the screen. */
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
