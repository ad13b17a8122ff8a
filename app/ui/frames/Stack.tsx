import type { ReactNode } from 'react';
import styles from './Stack.module.css';

/** Puts the parts of a screen below each other, with the usual space in between. */
export function Stack({ children }: { children: ReactNode }) {
  return <div className={styles.stack}>{children}</div>;
}
