import { inFront } from '../../runtime/screens/layers';
import { ActionButton } from './ActionButton';
import styles from './SkipToFoot.module.css';

function skip(): void {
  const foot = [...inFront().querySelectorAll('[data-foot]')].at(-1);
  foot?.querySelector<HTMLElement>('button, input, textarea')?.focus();
}

/** Lets keyboard users skip long content and go to the bar below it. Invisible until it has the focus. */
export const SkipToFoot = () => (
  <div className={styles.skip}>
    <ActionButton look="solid" onClick={skip}>
      Skip to the bar below
    </ActionButton>
  </div>
);
