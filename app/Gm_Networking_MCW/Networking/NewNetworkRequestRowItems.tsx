import { accept, decline } from '../../Gm_Networking_MCS/changeRelation';
import { fullName, type Person } from '../../Gm_Networking_MCS/people';
import { Answer, Answers } from '../../ui/Answers';
import { PersonRow } from './PersonRow';

interface NewNetworkRequestRowItemsProps {
  NewRequestCurrent: Person;
  ListEvent(): void;
}

export function NewNetworkRequestRowItems({ NewRequestCurrent: person, ListEvent }: NewNetworkRequestRowItemsProps) {
  const name = fullName(person);
  return (
    <PersonRow person={person} hasSchool onClick={ListEvent}>
      <Answers>
        <Answer look="solid" label={`Accept ${name}`} said={`You and ${person.FName} are connected`} give={() => accept(person)}>
          Accept
        </Answer>
        <Answer look="quiet" label={`Decline ${name}`} said="Declined" give={() => decline(person)}>
          Decline
        </Answer>
      </Answers>
    </PersonRow>
  );
}
