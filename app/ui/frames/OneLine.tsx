import type { ReactNode } from 'react';
import styles from './OneLine.module.css';

interface OneLineProps {
  /** Stands behind the text, and is there whole however long that is. */
  rest?: ReactNode;
  /** The rest stands at the end of the line. */
  isApart?: boolean;
  /** The text takes the lines that it needs, for what is told apart by its end, such as a name. */
  isName?: boolean;
  children: ReactNode;
}

/** A text in a row, cut where its line ends. With large letters it takes the lines that it needs. */
export const OneLine = ({ rest, isApart, isName, children }: OneLineProps) => (
  <span className={styles.line}>
    {children && (
      <span className={isName ? `${styles.text} ${styles.name}` : styles.text} dir="auto">
        {children}
      </span>
    )}{' '}
    {rest && <span className={isApart ? `${styles.rest} ${styles.apart}` : styles.rest}>{rest}</span>}
  </span>
);
