import { type MouseEvent, type PointerEvent, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { lieOverScreen } from '../../runtime/screens/layers';
import { doubleTapMilliseconds } from '../../runtime/screens/navigation';

/** For a dialog that has the screen to itself while it is there. The way back and the Escape key ask to close it. */
export function useModal(onClose: () => void) {
  const ref = useRef<HTMLDialogElement>(null);
  const closes = useEffectEvent(() => onClose());

  useLayoutEffect(() => {
    const dialog = ref.current!;
    const close = () => closes();
    dialog.showModal();
    const uncover = lieOverScreen(close);
    // Whoever goes back twice without a tap between is not asked: the browser closes it.
    dialog.addEventListener('close', close);
    return () => {
      dialog.removeEventListener('close', close);
      uncover();
      // Gives the focus back to where it came from.
      dialog.close();
    };
  }, []);

  const onCancel = (event: { preventDefault(): void }) => {
    event.preventDefault();
    onClose();
  };
  return { ref, onCancel };
}

/**
 * A tap beside the dialog closes it. A finger that slips off it, or off which it moves, does not want to, and whoever taps
 * twice means the button that has opened it.
 */
export function useTapBeside(onClose: () => void) {
  const [openedAt] = useState(() => performance.now());
  const pressed = useRef<EventTarget>(null);
  return {
    onPointerDown({ target, timeStamp }: PointerEvent): void {
      pressed.current = timeStamp - openedAt > doubleTapMilliseconds ? target : null;
    },
    onClick({ target, currentTarget }: MouseEvent): void {
      if (target === currentTarget && pressed.current === currentTarget) onClose();
    },
  };
}
