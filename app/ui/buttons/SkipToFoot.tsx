import { inFront } from '../../runtime/screens/layers';
import { ActionButton } from './ActionButton';
import styles from './SkipToFoot.module.css';

function skip(): void {
  const foot = [...inFront().querySelectorAll('[data-foot]')].at(-1);
  foot?.querySelector<HTMLElement>('button, input, textarea')?.focus();
}

/** The short way for whoever goes on by keys, past a content that may be long, to the bar below it. Nobody else sees it. */
export const SkipToFoot = () => (
  <div className={styles.skip}>
    <ActionButton look="solid" onClick={skip}>
      Skip to the bar below
    </ActionButton>
  </div>
);
