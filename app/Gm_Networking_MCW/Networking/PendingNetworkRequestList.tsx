import type { Person } from '../../Gm_Networking_MCS/people';
import { PendingNetworkRequestRowItems } from './PendingNetworkRequestRowItems';
import { RequestList } from './RequestList';
import { useSentRequests } from './requests';

/** Members who have not answered yet. */
export function PendingNetworkRequestList({ ListEvent }: { ListEvent(person: Person): void }) {
  return (
    <RequestList title="Sent" requests={useSentRequests()} empty="You are not waiting for anybody.">
      {(person) => <PendingNetworkRequestRowItems key={person.UserID} PendingRequestCurrent={person} ListEvent={() => ListEvent(person)} />}
    </RequestList>
  );
}
