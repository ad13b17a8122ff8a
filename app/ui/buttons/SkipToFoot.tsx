import { inFront } from '../../runtime/screens/layers';
import { ActionButton } from './ActionButton';
import styles from './SkipToFoot.module.css';

function skip(): void {
  const foot = [...inFront().querySelectorAll('[data-foot]')].at(-1);
  foot?.querySelector<HTMLElement>('button, input, textarea')?.focus();
}

/** For keyboard users: skips long content and goes to the bar below it. Invisible to everybody else. */
export const SkipToFoot = () => (
  <div className={styles.skip}>
    <ActionButton look="solid" onClick={skip}>
      Skip to the bar below
    </ActionButton>
  </div>
);
