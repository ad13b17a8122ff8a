import { accept, decline } from '../../Gm_Networking_MCS/changeRelation';
import { fullName, type Person } from '../../Gm_Networking_MCS/people';
import { ActionButton } from '../../ui/ActionButton';
import { PersonRow } from './PersonRow';

interface NewNetworkRequestRowItemsProps {
  NewRequestCurrent: Person;
  ListEvent(): void;
}

export function NewNetworkRequestRowItems({ NewRequestCurrent: person, ListEvent }: NewNetworkRequestRowItemsProps) {
  const name = fullName(person);
  return (
    <PersonRow person={person} hasSchool isGone={!person.IsPending} onClick={ListEvent}>
      <ActionButton look="solid" onClick={() => accept(person)} label={`Accept ${name}`}>
        Accept
      </ActionButton>
      <ActionButton look="quiet" onClick={() => decline(person)} label={`Decline ${name}`}>
        Decline
      </ActionButton>
    </PersonRow>
  );
}
