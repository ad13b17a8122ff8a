import { useEffect } from 'react';
import { Events as EventLists } from '../../Gm_Events_MCW/Events';
import { reportScreen } from '../../platform/analytics';
import { refreshShown } from '../../runtime/questions/refreshShown';
import { TabLayout } from '../Common/TabLayout';
import { openEvent } from '../openEvent';

export function Events({ varActiveTabs }: { varActiveTabs: number }) {
  useEffect(() => void reportScreen('EventsScreen'), []);
  return (
    <TabLayout ActiveItem={5} Title="Events" OnPullToRefresh={refreshShown}>
      <EventLists VarActiveTabs={varActiveTabs} EventOnClick={(event) => openEvent(event, 'click_eventlistpressed_event')} />
    </TabLayout>
  );
}
