import type { ReactNode } from 'react';
import styles from './OneLine.module.css';

interface OneLineProps {
  /** Comes after the text, and is never cut off. */
  rest?: ReactNode;
  /** Puts the rest at the end of the line. */
  isApart?: boolean;
  /** Never cuts the text. For names, which may differ only at the end. */
  isName?: boolean;
  children: ReactNode;
}

/** A text in a row, cut off at the end of the line. At large text sizes, it wraps instead. */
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
