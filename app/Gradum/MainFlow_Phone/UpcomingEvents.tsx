import { UpcomingEventsBlock } from '../../Gm_Events_MCW/UpcomingEventsBlock';
import { Layout } from '../Common/Layout';
import { openEvent } from '../openEvent';

export const UpcomingEvents = () => (
  <Layout Title="Upcoming events">
    <UpcomingEventsBlock Event={openEvent} />
  </Layout>
);
