import { ArrowLeft, Menu } from 'lucide-react';
import { type MenuAction, showSideMenu } from '../../runtime/sideMenu';
import styles from './HeaderIcon.module.css';

interface MenuIconProps {
  MenuAction: MenuAction;
  /** A tap on the arrow; the screen decides where it leads. */
  BackEvent?(): void;
}

export function MenuIcon({ MenuAction, BackEvent }: MenuIconProps) {
  if (MenuAction === 'hidden') return null;
  if (MenuAction === 'back') {
    return (
      <button type="button" className={styles.icon} onClick={BackEvent} aria-label="Back">
        <ArrowLeft aria-hidden="true" />
      </button>
    );
  }
  return (
    <button type="button" className={styles.icon} onClick={showSideMenu} aria-label="Menu">
      <Menu aria-hidden="true" />
    </button>
  );
}
