import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import { onAndroidBackKey } from '../platform/backKey';

/** For a dialog that has the screen to itself while it is there. The back key and the Escape key ask to close it. */
export function useModal(onClose: () => void) {
  const ref = useRef<HTMLDialogElement>(null);
  const pressedBack = useEffectEvent(() => onClose());

  useLayoutEffect(() => {
    const dialog = ref.current!;
    dialog.showModal();
    const stopListening = onAndroidBackKey(() => pressedBack());
    return () => {
      stopListening();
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
