import { acceptMember, connect } from '../../Gm_Networking_MCS/changeRelation';
import { fullName, type Person } from '../../Gm_Networking_MCS/people';
import { showFeedback } from '../../runtime/screens/feedback';
import { ActionButton } from '../../ui/buttons/ActionButton';
import { Pending } from '../../ui/lists/Pending';

interface ConnectionProps {
  person: Person;
  /** It is the first thing to do here. */
  isFirst?: boolean;
}

/** The way to connect the signed-in member and another one, as far as they are not connected. */
export function Connection({ person, isFirst }: ConnectionProps) {
  const { FName, IsClose, IsPending, IsAsked } = person;

  const nowConnected = `You and ${FName} are connected.`;

  async function acceptRequest(): Promise<void> {
    await acceptMember(person);
    showFeedback('success', nowConnected);
  }

  async function ask(): Promise<void> {
    const isConnected = await connect(person);
    showFeedback('success', isConnected ? nowConnected : 'Request sent successfully');
  }

  if (IsClose) return null;
  if (IsAsked) {
    return (
      <ActionButton look={isFirst ? 'primary' : 'solid'} onClick={acceptRequest} label={`Accept ${fullName(person)}`}>
        Accept
      </ActionButton>
    );
  }
  if (IsPending) return <Pending />;
  return (
    <ActionButton look={isFirst ? 'primary' : 'pill'} onClick={ask} label={`Connect with ${fullName(person)}`}>
      Connect
    </ActionButton>
  );
}
