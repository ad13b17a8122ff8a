import { useEffect } from 'react';
import { Events as EventLists } from '../../Gm_Events_MCW/Events';
import { reportScreen } from '../../platform/analytics';
import { refreshPagedLists } from '../../runtime/pagedList';
import { BottomBarNew } from '../Common/BottomBar';
import { Layout } from '../Common/Layout';
import { MenuIcon } from '../Common/MenuIcon';
import { RightHeaderIcon } from '../Common/RightHeaderIcon';
import { openEvent } from '../openEvent';

export function Events({ varActiveTabs }: { varActiveTabs: number }) {
  useEffect(() => void reportScreen('EventsScreen'), []);
  return (
    <Layout
      HeaderLeft={<MenuIcon MenuAction="menu" />}
      Title="Events"
      HeaderRight={<RightHeaderIcon />}
      Bottom={<BottomBarNew ActiveItem={5} />}
      OnPullToRefresh={refreshPagedLists}
    >
      <EventLists VarActiveTabs={varActiveTabs} EventOnClick={(event) => openEvent(event, 'click_eventlistpressed_event')} />
    </Layout>
  );
}
