import { Events as EventLists } from '../../Gm_Events_MCW/Events';
import { TabLayout } from '../Common/TabLayout';
import { tracked } from '../FireBaseEventLog';
import { openEvent } from '../openEvent';
import { wayTo } from '../screens';

export const Events = ({ varActiveTabs }: { varActiveTabs: number }) => (
  <TabLayout Title="Events">
    <EventLists VarActiveTabs={varActiveTabs} UpcomingOnClick={wayTo('UpcomingEvents')} EventOnClick={tracked('click_eventlistpressed_event', openEvent)} />
  </TabLayout>
);
