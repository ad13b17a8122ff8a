import { useSyncExternalStore } from 'react';
import { isOnline, onNetworkStatus } from '../../platform/network';
import styles from './OfflineBar.module.css';

export const useIsOnline = () => useSyncExternalStore(onNetworkStatus, isOnline);

/** A line under the header while the phone is offline. */
export function OfflineBar() {
  const isOnline = useIsOnline();
  return <div role="status">{!isOnline && <p className={styles.bar}>Currently you are offline</p>}</div>;
}
