import { Network } from '@capacitor/network';

let online = typeof navigator === 'undefined' || navigator.onLine !== false;
const listeners = new Set<(isOnline: boolean) => void>();

export function isOnline(): boolean {
  return online;
}

/** Reports changes only, not the initial state. */
export function onNetworkStatus(listener: (isOnline: boolean) => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

export async function watchNetwork(): Promise<void> {
  const changed = ({ connected }: { connected: boolean }) => {
    if (connected === online) return;
    online = connected;
    for (const listener of listeners) listener(connected);
  };
  await Network.addListener('networkStatusChange', changed);
  changed(await Network.getStatus());
}
