import { type ReactNode, useLayoutEffect, useReducer } from 'react';
import { createPortal } from 'react-dom';
import { inFront } from '../../runtime/screens/layers';

/** Puts its content over the screen, and over the dialog that may lie on it, outside of which nothing can be read or tapped. */
export function InFront({ children }: { children: ReactNode }) {
  const [, lookAgain] = useReducer((looks: number) => looks + 1, 0);
  const front = inFront();
  useLayoutEffect(() => {
    front.addEventListener('close', lookAgain);
    return () => front.removeEventListener('close', lookAgain);
  }, [front]);
  return createPortal(children, front);
}
