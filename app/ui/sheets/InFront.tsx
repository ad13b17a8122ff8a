import { type ReactNode, useLayoutEffect, useReducer } from 'react';
import { createPortal } from 'react-dom';
import { inFront } from '../../runtime/screens/layers';

/** Renders its children on top of everything. If a dialog is open, they go inside it, because nothing outside can be read or tapped. */
export function InFront({ children }: { children: ReactNode }) {
  const [, lookAgain] = useReducer((looks: number) => looks + 1, 0);
  const front = inFront();
  useLayoutEffect(() => {
    front.addEventListener('close', lookAgain);
    return () => front.removeEventListener('close', lookAgain);
  }, [front]);
  return createPortal(children, front);
}
