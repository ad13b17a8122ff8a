import { EventDetailsBlock } from '../../Gm_Events_MCW/EventDetailsBlock';
import { Layout } from '../Common/Layout';
import { FireBaseEventLog } from '../FireBaseEventLog';

export const EventDetail = ({ EventID }: { EventID: number }) => (
  <Layout Title="Event">
    <EventDetailsBlock
      EventID={EventID}
      EventShareSuccess={() => void FireBaseEventLog('click_eventshared_event')}
      EventRegisterSuccess={() => void FireBaseEventLog('click_eventregister_event')}
    />
  </Layout>
);
