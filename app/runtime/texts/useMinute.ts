import { useSyncExternalStore } from 'react';

const secondsBetween = 5;

function onTick(listener: () => void): () => void {
  const timer = setInterval(listener, secondsBetween * 1000);
  return () => clearInterval(timer);
}

/** Renders the component again every minute, so that an age such as "5 min ago" or an event's deadline stays right. */
export const useMinute = () => useSyncExternalStore(onTick, () => Math.floor(Date.now() / 60_000));
