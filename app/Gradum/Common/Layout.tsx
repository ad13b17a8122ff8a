import { PullToRefresh } from 'antd-mobile';
import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { onAndroidBackKey } from '../../platform/backKey';
import { onNetworkStatus } from '../../platform/network';
import { OfflineBar, useIsOnline } from '../../ui/OfflineBar';
import { Spinner } from '../../ui/Spinner';
import styles from './Layout.module.css';
import { Menu } from './Menu';
import { MenuIcon } from './MenuIcon';
import { useOpenedNotifications } from './useOpenedNotifications';

export interface LayoutProps {
  /** The way back, by the header's arrow and by Android's key. Without it the header opens the side menu. */
  BackEvent?(): void;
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
  /** Where Android's key does something else than the arrow. */
  OnAndroidBack?(): void;
  NetworkStatus?(IsOnline: boolean): void;
  children: ReactNode;
}

const pullTexts = { pulling: 'Pull to refresh', canRelease: 'Release to refresh', refreshing: <Spinner />, complete: '' };

/** The frame of nearly every screen. It tells the screen what happens around it. */
export function Layout({
  BackEvent,
  Title,
  HeaderRight,
  HeaderContent,
  Bottom,
  HideHeaderOnScroll = false,
  IsHeaderOverContent = false,
  OnPullToRefresh,
  OnAndroidBack = BackEvent,
  NetworkStatus,
  children,
}: LayoutProps) {
  const pressedBack = useEffectEvent(() => OnAndroidBack?.());
  const networkChanged = useEffectEvent((isOnline: boolean) => NetworkStatus?.(isOnline));
  useOpenedNotifications();
  useEffect(() => onAndroidBackKey(() => pressedBack()), []);
  useEffect(() => onNetworkStatus((isOnline) => networkChanged(isOnline)), []);

  // Without a network the header takes a place of its own, so that its line covers nothing.
  const isOnline = useIsOnline();
  const place = IsHeaderOverContent && isOnline ? styles.over : HideHeaderOnScroll ? '' : styles.fixed;
  return (
    <div className={styles.layout}>
      <header className={`${styles.header} ${place}`}>
        <div className={styles.bar}>
          <MenuIcon BackEvent={BackEvent} />
          <h1>{Title}</h1>
          {HeaderRight}
        </div>
        {HeaderContent}
        <OfflineBar />
      </header>
      <main className={`${styles.content} ${IsHeaderOverContent ? styles.fromEdge : ''} ${Bottom ? '' : styles.toEdge}`}>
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
    </div>
  );
}
