import { withdrawRequest } from '../../Gm_Networking_MCS/changeRelation';
import { fullName, type Person } from '../../Gm_Networking_MCS/people';
import { showFeedback } from '../../runtime/screens/feedback';
import { Answer, Answers } from '../../ui/lists/Answers';
import { PersonRow } from './PersonRow';

interface PendingNetworkRequestRowItemsProps {
  PendingRequestCurrent: Person;
  ListEvent(): void;
}

export function PendingNetworkRequestRowItems({ PendingRequestCurrent: person, ListEvent }: PendingNetworkRequestRowItemsProps) {
  async function cancel(): Promise<void> {
    await withdrawRequest(person);
    showFeedback('success', 'Request cancelled successfully');
  }

  return (
    <PersonRow
      person={person}
      hasSchool
      onClick={ListEvent}
      action={
        <Answers>
          <Answer look="quiet" label={`Cancel the request to ${fullName(person)}`} said="Cancelled" give={cancel}>
            Cancel
          </Answer>
        </Answers>
      }
    />
  );
}
