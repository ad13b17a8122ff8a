import { HeartHandshake } from 'lucide-react';
import { accept, connect } from '../../Gm_Networking_MCS/changeRelation';
import { fullName, type Person } from '../../Gm_Networking_MCS/people';
import { showFeedback } from '../../runtime/screens/feedback';
import { ActionButton } from '../../ui/ActionButton';
import { Pending } from '../../ui/Pending';
import styles from './Connection.module.css';

/** What stands between the signed-in member and another one, and the way to connect the two. */
export function Connection({ person }: { person: Person }) {
  const { FName, IsClose, IsPending, IsAsked } = person;

  async function acceptRequest(): Promise<void> {
    await accept(person);
    showFeedback('success', `You and ${FName} are connected.`);
  }

  async function ask(): Promise<void> {
    await connect(person);
    showFeedback('success', 'Request sent successfully');
  }

  if (IsClose) return <HeartHandshake className={styles.close} role="img" aria-label="In your close network" />;
  if (IsAsked) {
    return (
      <ActionButton look="solid" onClick={acceptRequest} label={`Accept ${fullName(person)}`}>
        Accept
      </ActionButton>
    );
  }
  if (IsPending) return <Pending />;
  return (
    <ActionButton look="pill" onClick={ask} label={`Add ${fullName(person)}`}>
      Add
    </ActionButton>
  );
}
