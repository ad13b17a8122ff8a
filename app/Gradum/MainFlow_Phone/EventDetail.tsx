import { useEffect } from 'react';
import { EventDetailsBlock } from '../../Gm_Events_MCW/EventDetailsBlock';
import { reportScreen } from '../../platform/analytics';
import { refreshShown } from '../../runtime/questions/refreshShown';
import { Layout } from '../Common/Layout';
import { FireBaseEventLog } from '../FireBaseEventLog';
import { goBack, returnTo } from '../screens';

const back = () => goBack('Events');

export function EventDetail({ EventID }: { EventID: number }) {
  useEffect(() => void reportScreen('EventDetailsScreen'), []);
  return (
    <Layout BackEvent={back} Title="Event" OnPullToRefresh={refreshShown}>
      <EventDetailsBlock
        EventID={EventID}
        EventShareSuccess={() => void FireBaseEventLog('click_eventshared_event')}
        EventRegisterSuccess={() => FireBaseEventLog('click_eventregister_event').then(() => returnTo('Events'))}
      />
    </Layout>
  );
}
