import { useEffect, useRef } from 'react';

/** Returns a function that gets a signal. Requests with this signal are cancelled when the component is removed. */
export function useEndOnLeave(): () => AbortSignal {
  const visit = useRef<AbortController>(null);
  useEffect(() => {
    const controller = new AbortController();
    visit.current = controller;
    return () => controller.abort();
  }, []);
  return () => visit.current!.signal;
}
