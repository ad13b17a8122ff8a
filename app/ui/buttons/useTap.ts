import { useState } from 'react';

export type Tap = () => void | Promise<void>;

/** Ignores further taps until the work started by the first one has finished. */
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

/** Marks a control as busy. Unlike `disabled`, this doesn't take the focus away from it. */
export const busyState = (isBusy: boolean) => (isBusy ? { 'aria-busy': true, 'aria-disabled': true, 'aria-description': 'Please wait' } : {});
