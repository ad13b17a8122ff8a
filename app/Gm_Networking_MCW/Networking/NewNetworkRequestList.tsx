import type { Person } from '../../Gm_Networking_MCS/people';
import { NewNetworkRequestRowItems } from './NewNetworkRequestRowItems';
import { RequestList } from './RequestList';
import { useReceivedRequests } from './requests';

interface NewNetworkRequestListProps {
  ListEvent(person: Person): void;
  OpenChatMessageEvent(person: Person): Promise<void>;
}

/** Members who want to connect, with the two answers. */
export function NewNetworkRequestList({ ListEvent, OpenChatMessageEvent }: NewNetworkRequestListProps) {
  return (
    <RequestList title="Received" requests={useReceivedRequests()} empty="No requests. When somebody wants to connect, you'll see it here.">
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
