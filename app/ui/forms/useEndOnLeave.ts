import { useEffect, useRef } from 'react';

/** Gives the signal by which whatever a component has begun ends when the member leaves it. */
export function useEndOnLeave(): () => AbortSignal {
  const visit = useRef<AbortController>(null);
  useEffect(() => {
    const controller = new AbortController();
    visit.current = controller;
    return () => controller.abort();
  }, []);
  return () => visit.current!.signal;
}
