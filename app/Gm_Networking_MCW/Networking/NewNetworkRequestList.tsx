import { receivedRequests } from '../../Gm_Networking_MCS/members';
import type { Person } from '../../Gm_Networking_MCS/people';
import { useList } from '../../runtime/questions/list';
import { NewNetworkRequestRowItems } from './NewNetworkRequestRowItems';
import { RequestList } from './RequestList';

/** Members who want to connect, with the two answers. */
export function NewNetworkRequestList({ ListEvent }: { ListEvent(person: Person): void }) {
  return (
    <RequestList title="Received" requests={useList(receivedRequests)} empty="No requests. When somebody wants to connect, you read it here.">
      {(person) => <NewNetworkRequestRowItems key={person.UserID} NewRequestCurrent={person} ListEvent={() => ListEvent(person)} />}
    </RequestList>
  );
}
