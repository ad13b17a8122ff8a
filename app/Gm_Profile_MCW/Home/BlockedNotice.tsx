import { ActionButton } from '../../ui/buttons/ActionButton';
import { useModal } from '../../ui/sheets/useModal';
import styles from './BlockedNotice.module.css';

/** Covers the whole app until the blocked member has been signed out. */
export function BlockedNotice({ UserBlockedOkLogout }: { UserBlockedOkLogout(): Promise<void> }) {
  return (
    <dialog {...useModal(() => {})} className={styles.notice} closedby="none" aria-labelledby="blocked" aria-describedby="reason">
      <h2 id="blocked">Your account is blocked</h2>
      <p id="reason">You can't use Gradum at the moment. If you think that's a mistake, please write to our office.</p>
      <ActionButton onClick={UserBlockedOkLogout}>OK</ActionButton>
    </dialog>
  );
}
