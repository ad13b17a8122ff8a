import { EventDetailsBlock } from '../../Gm_Events_MCW/EventDetailsBlock';
import { Layout } from '../Common/Layout';
import { FireBaseEventLog, tracked } from '../FireBaseEventLog';
import { replaceScreen } from '../screens';

export const EventDetail = ({ EventID }: { EventID: number }) => (
  <Layout Title="Event">
    <EventDetailsBlock
      EventID={EventID}
      EventShareSuccess={() => void FireBaseEventLog('click_eventshared_event')}
      EventRegisterSuccess={tracked('click_eventregister_event', () => replaceScreen('Events', { varActiveTabs: 0 }))}
    />
  </Layout>
);
