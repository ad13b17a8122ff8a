import type { FunctionComponent, ReactNode } from 'react';
import { ActionButton } from '../buttons/ActionButton';
import type { Tap } from '../buttons/useTap';
import styles from './NothingHere.module.css';

interface NothingHereProps {
  /** A drawing, for screens that consist mainly of this list. */
  Scene?: FunctionComponent;
  /** The text on the button. */
  action?: string;
  onAction?: Tap;
  /** One friendly sentence. */
  children: ReactNode;
}

/** Shown instead of an empty list. */
export function NothingHere({ Scene, action, onAction, children }: NothingHereProps) {
  return (
    <div className={Scene ? `${styles.nothing} ${styles.screen}` : styles.nothing}>
      {Scene && (
        <div className={styles.scene}>
          <Scene />
        </div>
      )}
      <p>{children}</p>
      {action && (
        <ActionButton look="pill" onClick={onAction}>
          {action}
        </ActionButton>
      )}
    </div>
  );
}
