import { PullToRefresh } from 'antd-mobile';
import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { useMember } from '../../Gm_Profile_MCS/member';
import { onAndroidBackKey } from '../../platform/backKey';
import { refreshShown } from '../../runtime/questions/refreshShown';
import { SkipToFoot } from '../../ui/buttons/SkipToFoot';
import { Spinner } from '../../ui/buttons/Spinner';
import { OfflineBar, useIsOnline } from '../../ui/frames/OfflineBar';
import { BottomBar } from './BottomBar';
import { handleError } from './handleError';
import styles from './Layout.module.css';
import { Menu } from './Menu';
import { MenuIcon } from './MenuIcon';
import { useScreenOnShow } from './screenOnShow';
import { useOpenedNotifications } from './useOpenedNotifications';

export interface LayoutProps {
  Title: string;
  HeaderRight?: ReactNode;
  /** Replaces the tabs from the table of screens. */
  Bottom?: ReactNode;
  /** Lets the content start at the top edge of the screen, so that a picture extends behind the header. */
  IsHeaderOverContent?: boolean;
  /** Replaces the way back from the table of screens. If neither exists, the header has the menu button. */
  BackEvent?(): void;
  /** For screens where Android's back key does something other than the arrow. */
  OnAndroidBack?(): void;
  children: ReactNode;
}

const pullTexts = {
  pulling: <span aria-hidden="true">Pull to refresh</span>,
  canRelease: <span aria-hidden="true">Release to refresh</span>,
  refreshing: <Spinner />,
  complete: '',
};

/** The refresh indicator stays until all answers have arrived. */
const refresh = () => refreshShown().catch(handleError);

/** The frame around nearly every screen. */
export function Layout({ Title, HeaderRight, IsHeaderOverContent = false, children, ...given }: LayoutProps) {
  const screen = useScreenOnShow();
  const isMember = Boolean(useMember()?.userID);
  const tabs = isMember && screen.ActiveItem !== undefined && <BottomBar ActiveItem={screen.ActiveItem} />;
  const { BackEvent = screen.BackEvent, OnAndroidBack = BackEvent, Bottom = tabs } = given;
  const pressedBack = useEffectEvent(() => OnAndroidBack?.());
  useOpenedNotifications();
  useEffect(() => onAndroidBackKey(() => pressedBack()), []);

  // When the phone is offline, the header takes up space of its own, so that the "offline" line covers nothing.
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
