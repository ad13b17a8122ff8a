import { acceptMember, declineMember } from '../../Gm_Networking_MCS/changeRelation';
import { fullName, type Person } from '../../Gm_Networking_MCS/people';
import { ActionButton } from '../../ui/buttons/ActionButton';
import { Answer, Answers } from '../../ui/lists/Answers';
import { PersonRow } from './PersonRow';

interface NewNetworkRequestRowItemsProps {
  NewRequestCurrent: Person;
  ListEvent(): void;
  OpenChatMessageEvent(person: Person): Promise<void>;
}

export function NewNetworkRequestRowItems({ NewRequestCurrent: person, ListEvent, OpenChatMessageEvent }: NewNetworkRequestRowItemsProps) {
  const name = fullName(person);
  const connected = (
    <>
      <span>You and {person.FName} are connected</span>
      {person.CanChat && (
        <ActionButton look="pill" onClick={() => OpenChatMessageEvent(person)} label={`Say hello to ${name}`}>
          Say hello
        </ActionButton>
      )}
    </>
  );
  return (
    <PersonRow person={person} hasSchool onClick={ListEvent}>
      <Answers>
        <Answer look="solid" label={`Accept ${name}`} said={connected} give={() => acceptMember(person)}>
          Accept
        </Answer>
        <Answer look="quiet" label={`Decline ${name}`} said="Declined" give={() => declineMember(person)}>
          Decline
        </Answer>
      </Answers>
    </PersonRow>
  );
}
