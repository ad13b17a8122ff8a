import { type MouseEvent, type PointerEvent, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { openLayer } from '../../runtime/screens/layers';
import { doubleTapMilliseconds, ignoreSecondTap } from '../../runtime/screens/navigation';

/** For a dialog that blocks the rest of the screen. The back key, going back in the browser and Escape all ask to close it. */
export function useModal(onClose: () => void) {
  const ref = useRef<HTMLDialogElement>(null);
  const closes = useEffectEvent(() => onClose());

  useLayoutEffect(() => {
    const dialog = ref.current!;
    const close = () => closes();
    dialog.showModal();
    const uncover = openLayer(close);
    // If the user goes back or presses Escape twice without a tap in between, the browser closes the dialog without asking.
    dialog.addEventListener('close', close);
    return () => {
      dialog.removeEventListener('close', close);
      uncover();
      void ignoreSecondTap();
      // Returns the focus to where it was before.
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
 * Closes the dialog if the user taps beside it. Two cases are ignored: a press that starts or ends inside the dialog, and the second
 * tap of a double tap on the button that opened it.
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
