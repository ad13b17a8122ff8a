import type { FunctionComponent, ReactNode } from 'react';
import { ActionButton } from '../buttons/ActionButton';
import type { Tap } from '../buttons/useTap';
import styles from './NothingHere.module.css';

interface NothingHereProps {
  /** One of the app's own, where the list is what the screen is for. */
  Scene?: FunctionComponent;
  /** The way on, in a few words. */
  action?: string;
  onAction?: Tap;
  /** One warm sentence. */
  children: ReactNode;
}

/** Stands in the place of a list without rows. */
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
