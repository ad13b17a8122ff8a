import { PullToRefresh } from 'antd-mobile';
import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { onAndroidBackKey } from '../../platform/backKey';
import { onNetworkStatus } from '../../platform/network';
import { OfflineBar, useIsOnline } from '../../ui/OfflineBar';
import { Spinner } from '../../ui/Spinner';
import { openScreen } from '../screens';
import styles from './Layout.module.css';
import { Menu } from './Menu';
import { OfflineDataSyncEvents, type SyncEvents } from './OfflineDataSyncEvents';
import { useOpenedNotifications } from './useOpenedNotifications';

interface LayoutProps extends SyncEvents {
  HeaderLeft?: ReactNode;
  Title: string;
  HeaderRight?: ReactNode;
  /** A second line of the header, such as a search field or tabs. */
  HeaderContent?: ReactNode;
  Bottom?: ReactNode;
  /** The header leaves with the content instead of staying in sight. */
  HideHeaderOnScroll?: boolean;
  /** The content begins at the screen's upper edge, for a picture that reaches under the header. */
  IsHeaderOverContent?: boolean;
  /** The indicator stays until the work that this starts is done. Without it the content cannot be pulled. */
  OnPullToRefresh?(): Promise<void>;
  OnAndroidBack?(): void;
  NetworkStatus?(IsOnline: boolean): void;
  children: ReactNode;
}

const pullTexts = { pulling: 'Pull to refresh', canRelease: 'Release to refresh', refreshing: <Spinner />, complete: '' };

const openNotifications = () => openScreen('Notification');

/** The frame of nearly every screen. It tells the screen what happens around it. */
export function Layout({
  HeaderLeft,
  Title,
  HeaderRight,
  HeaderContent,
  Bottom,
  HideHeaderOnScroll = false,
  IsHeaderOverContent = false,
  OnPullToRefresh,
  OnAndroidBack,
  NetworkStatus,
  children,
  ...syncEvents
}: LayoutProps) {
  const pressedBack = useEffectEvent(() => OnAndroidBack?.());
  const networkChanged = useEffectEvent((isOnline: boolean) => NetworkStatus?.(isOnline));
  useOpenedNotifications(openNotifications);
  useEffect(() => onAndroidBackKey(() => pressedBack()), []);
  useEffect(() => onNetworkStatus((isOnline) => networkChanged(isOnline)), []);

  // Without a network the header takes a place of its own, so that its line covers nothing.
  const isOnline = useIsOnline();
  const place = IsHeaderOverContent && isOnline ? styles.over : HideHeaderOnScroll ? '' : styles.fixed;
  return (
    <div className={styles.layout}>
      <header className={`${styles.header} ${place}`}>
        <div className={styles.bar}>
          {HeaderLeft}
          <h1>{Title}</h1>
          {HeaderRight}
        </div>
        {HeaderContent}
        <OfflineBar />
      </header>
      <main className={IsHeaderOverContent ? `${styles.content} ${styles.fromEdge}` : styles.content}>
        {OnPullToRefresh ? (
          <PullToRefresh onRefresh={OnPullToRefresh} renderText={(status) => pullTexts[status]} completeDelay={0}>
            {children}
          </PullToRefresh>
        ) : (
          children
        )}
      </main>
      {Bottom}
      <Menu />
      <OfflineDataSyncEvents {...syncEvents} />
    </div>
  );
}
