import type { ReactNode } from 'react';
import { refreshPagedLists } from '../../runtime/pagedList';
import { returnTo } from '../screens';
import { BottomBarNew } from './BottomBar';
import { Layout } from './Layout';
import { MenuIcon } from './MenuIcon';
import { RightHeaderIcon } from './RightHeaderIcon';

/** The frame of the mentoring lists, of which each member has those that fit him. */
export function MentoringLayout({ children }: { children: ReactNode }) {
  return (
    <Layout
      HeaderLeft={<MenuIcon MenuAction="menu" />}
      Title="Mentoring"
      HeaderRight={<RightHeaderIcon />}
      Bottom={<BottomBarNew ActiveItem={6} />}
      OnPullToRefresh={refreshPagedLists}
      OnAndroidBack={() => returnTo('Home')}
    >
      {children}
    </Layout>
  );
}
