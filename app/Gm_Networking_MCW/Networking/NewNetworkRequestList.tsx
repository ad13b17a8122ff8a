import type { Person } from '../../Gm_Networking_MCS/people';
import { Card } from '../../ui/Card';
import { SectionHeader } from '../../ui/SectionHeader';
import { StatedList } from '../../ui/StatedList';
import { NewNetworkRequestRowItems } from './NewNetworkRequestRowItems';
import { useReceivedRequests } from './requests';

/** Members who want to connect, with the two answers. */
export function NewNetworkRequestList({ ListEvent }: { ListEvent?(person: Person): void }) {
  return (
    <section aria-label="Received">
      <SectionHeader title="Received" />
      <StatedList list={useReceivedRequests()} empty="No requests. When somebody wants to connect, you read it here.">
        {(requests) => (
          <Card isPadded={false}>
            <ul>
              {requests.map((person) => (
                <NewNetworkRequestRowItems key={person.UserID} NewRequestCurrent={person} ListEvent={ListEvent && (() => ListEvent(person))} />
              ))}
            </ul>
          </Card>
        )}
      </StatedList>
    </section>
  );
}
