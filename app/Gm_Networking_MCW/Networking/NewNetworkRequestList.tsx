import type { Person } from '../../Gm_Networking_MCS/people';
import { NewNetworkRequestRowItems } from './NewNetworkRequestRowItems';
import { RequestList } from './RequestList';
import { useReceivedRequests } from './requests';

/** Members who want to connect, with the two answers. */
export function NewNetworkRequestList({ ListEvent }: { ListEvent(person: Person): void }) {
  return (
    <RequestList title="Received" requests={useReceivedRequests()} empty="No requests. When somebody wants to connect, you read it here.">
      {(person) => <NewNetworkRequestRowItems key={person.UserID} NewRequestCurrent={person} ListEvent={() => ListEvent(person)} />}
    </RequestList>
  );
}
