import { sentRequests } from '../../Gm_Networking_MCS/members';
import type { Person } from '../../Gm_Networking_MCS/people';
import { useList } from '../../runtime/questions/list';
import { filtered } from '../../runtime/questions/listState';
import { PendingNetworkRequestRowItems } from './PendingNetworkRequestRowItems';
import { RequestList } from './RequestList';

/** Requests to connect that haven't been answered yet. */
export function PendingNetworkRequestList({ ListEvent }: { ListEvent(person: Person): void }) {
  return (
    <RequestList title="Sent" requests={filtered(useList(sentRequests), ({ IsPending }) => IsPending)} empty="No requests waiting for an answer.">
      {(person) => <PendingNetworkRequestRowItems key={person.UserID} PendingRequestCurrent={person} ListEvent={() => ListEvent(person)} />}
    </RequestList>
  );
}
