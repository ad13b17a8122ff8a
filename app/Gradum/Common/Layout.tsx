import { PullToRefresh } from 'antd-mobile';
import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { onAndroidBackKey } from '../../platform/backKey';
import { refreshShown } from '../../runtime/questions/refreshShown';
import { SkipToFoot } from '../../ui/buttons/SkipToFoot';
import { Spinner } from '../../ui/buttons/Spinner';
import { OfflineBar, useIsOnline } from '../../ui/frames/OfflineBar';
import { handleError } from './handleError';
import styles from './Layout.module.css';
import { Menu } from './Menu';
import { MenuIcon } from './MenuIcon';
import { useScreenOnShow } from './screenOnShow';
import { useOpenedNotifications } from './useOpenedNotifications';

export interface LayoutProps {
  Title: string;
  HeaderRight?: ReactNode;
  Bottom?: ReactNode;
  /** The content begins at the screen's upper edge, for a picture that reaches under the header. */
  IsHeaderOverContent?: boolean;
  /** In place of the way back that the table of screens states. Without either, the header opens the side menu. */
  BackEvent?(): void;
  /** Where Android's key does something else than the arrow. */
  OnAndroidBack?(): void;
  children: ReactNode;
}

const pullTexts = {
  pulling: <span aria-hidden="true">Pull to refresh</span>,
  canRelease: <span aria-hidden="true">Release to refresh</span>,
  refreshing: <Spinner />,
  complete: '',
};

/** The indicator stays until the answers are here. */
const refresh = () => refreshShown().catch(handleError);

/** The frame of nearly every screen. */
export function Layout({ Title, HeaderRight, Bottom, IsHeaderOverContent = false, children, ...given }: LayoutProps) {
  const screen = useScreenOnShow();
  const { BackEvent = screen.BackEvent, OnAndroidBack = BackEvent } = given;
  const pressedBack = useEffectEvent(() => OnAndroidBack?.());
  useOpenedNotifications();
  useEffect(() => onAndroidBackKey(() => pressedBack()), []);

  // Without a network the header takes a place of its own, so that its line covers nothing.
  const isOnline = useIsOnline();
  return (
    <div className={styles.layout}>
      <header className={`${styles.header} ${IsHeaderOverContent && isOnline ? styles.over : styles.fixed}`}>
        <div className={styles.bar}>
          <MenuIcon BackEvent={BackEvent} />
          <h1 dir="auto">{Title}</h1>
          {HeaderRight}
        </div>
        <OfflineBar />
        {Bottom && <SkipToFoot />}
      </header>
      <main className={`${styles.content} ${IsHeaderOverContent ? styles.fromEdge : ''} ${Bottom ? '' : styles.toEdge}`}>
        {screen.canBePulled ? (
          <PullToRefresh onRefresh={refresh} renderText={(status) => pullTexts[status]} completeDelay={0}>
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
