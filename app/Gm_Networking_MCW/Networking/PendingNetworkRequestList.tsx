import type { Person } from '../../Gm_Networking_MCS/people';
import { Card } from '../../ui/Card';
import { SectionHeader } from '../../ui/SectionHeader';
import { StatedList } from '../../ui/StatedList';
import { PendingNetworkRequestRowItems } from './PendingNetworkRequestRowItems';
import { useSentRequests } from './requests';

/** Members who have not answered yet. */
export function PendingNetworkRequestList({ ListEvent }: { ListEvent?(person: Person): void }) {
  return (
    <section aria-label="Sent">
      <SectionHeader title="Sent" />
      <StatedList list={useSentRequests()} empty="You are not waiting for anybody.">
        {(requests) => (
          <Card isPadded={false}>
            <ul>
              {requests.map((person) => (
                <PendingNetworkRequestRowItems key={person.UserID} PendingRequestCurrent={person} ListEvent={ListEvent && (() => ListEvent(person))} />
              ))}
            </ul>
          </Card>
        )}
      </StatedList>
    </section>
  );
}
