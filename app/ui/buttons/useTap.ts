import { useState } from 'react';

export type Tap = () => void | Promise<void>;

/** While the work that a tap starts is under way, a second tap does nothing. */
export function useTap(onClick?: Tap) {
  const [isBusy, setIsBusy] = useState(false);

  async function tap(): Promise<void> {
    if (isBusy) return;
    const work = onClick?.();
    if (!work) return;
    setIsBusy(true);
    try {
      await work;
    } finally {
      setIsBusy(false);
    }
  }

  return { isBusy, tap };
}

/** Says that a control is at work. It keeps its name and the focus, which a disabled one would lose. */
export const busyState = (isBusy: boolean) => (isBusy ? { 'aria-busy': true, 'aria-disabled': true, 'aria-description': 'Please wait' } : {});
