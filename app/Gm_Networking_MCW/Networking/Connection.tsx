import { acceptMember, connect } from '../../Gm_Networking_MCS/changeRelation';
import { fullName, type Person } from '../../Gm_Networking_MCS/people';
import { showFeedback } from '../../runtime/screens/feedback';
import { ActionButton } from '../../ui/buttons/ActionButton';
import { Pending } from '../../ui/lists/Pending';

interface ConnectionProps {
  person: Person;
  /** Shown as the main button of the page. */
  isFirst?: boolean;
}

/** The button to connect with a member, or to answer their request; nothing once the two are connected. */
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
