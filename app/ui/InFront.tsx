import type { ReactNode } from 'react';
import { createPortal } from 'react-dom';

/** Puts its content over the screen, and over the dialog that may lie on it, outside of which nothing can be read or tapped. */
export function InFront({ children }: { children: ReactNode }) {
  const front = [...document.querySelectorAll('dialog[open]')].at(-1) ?? document.body;
  return createPortal(children, front);
}
