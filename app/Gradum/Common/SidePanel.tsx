import { X } from 'lucide-react';
import { type MouseEvent, type ReactNode, useEffect, useRef } from 'react';
import { openLayer } from '../../runtime/screens/layers';
import { hideSideMenu, showSideMenu, useSideMenu } from '../../runtime/screens/sideMenu';
import { IconButton } from '../../ui/buttons/IconButton';
import { dragShut } from './dragShut';
import { pullOpen } from './pullOpen';
import styles from './SidePanel.module.css';

/** Slides in from the left. The rest of the app is blocked while it is open. */
export function SidePanel({ children }: { children: ReactNode }) {
  const isShown = useSideMenu();
  const panel = useRef<HTMLDialogElement>(null);

  useEffect(() => {
    if (!isShown) return pullOpen(showSideMenu);
    const dialog = panel.current!;
    dialog.showModal();
    const stopDragging = dragShut(dialog, hideSideMenu);
    const uncover = openLayer(hideSideMenu);
    return () => {
      uncover();
      stopDragging();
      dialog.close();
    };
  }, [isShown]);
  // Close the menu when the screen changes.
  useEffect(() => hideSideMenu, []);

  const tapped = ({ clientX, currentTarget }: MouseEvent) => clientX > currentTarget.getBoundingClientRect().right && hideSideMenu();

  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: keyboard users close it with the Escape key
    <dialog ref={panel} className={styles.panel} aria-label="Menu" onClose={hideSideMenu} onClick={tapped}>
      <div className={styles.close}>
        <IconButton Icon={X} label="Close the menu" onClick={hideSideMenu} />
      </div>
      {children}
    </dialog>
  );
}
