import type { Person } from '../../Gm_Networking_MCS/people';
import { NewNetworkRequestRowItems } from './NewNetworkRequestRowItems';
import { RequestList } from './RequestList';
import { useReceivedRequests } from './requests';

interface NewNetworkRequestListProps {
  ListEvent(person: Person): void;
  OpenChatMessageEvent(person: Person): Promise<void>;
}

/** Received requests to connect, with buttons to accept or decline. */
export function NewNetworkRequestList({ ListEvent, OpenChatMessageEvent }: NewNetworkRequestListProps) {
  return (
    <RequestList title="Received" requests={useReceivedRequests()} empty="No requests. When someone wants to connect, you'll see it here.">
      {(person) => (
        <NewNetworkRequestRowItems
          key={person.UserID}
          NewRequestCurrent={person}
          ListEvent={() => ListEvent(person)}
          OpenChatMessageEvent={OpenChatMessageEvent}
        />
      )}
    </RequestList>
  );
}
