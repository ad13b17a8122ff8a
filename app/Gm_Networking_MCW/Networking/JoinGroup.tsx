import { joinGroup } from '../../Gm_Networking_MCS/changeMembership';
import type { Group } from '../../Gm_Networking_MCS/groups';
import { showFeedback } from '../../runtime/screens/feedback';
import { ActionButton } from '../../ui/buttons/ActionButton';
import { Pending } from '../../ui/lists/Pending';

/** The button to join a group; "Pending" until the administrator has answered. */
export function JoinGroup({ group }: { group: Group }) {
  async function tapped(): Promise<void> {
    const isMember = await joinGroup(group);
    showFeedback('success', isMember ? 'Joined Successfully' : 'Join Request sent successfully');
  }

  if (group.IsPending) return <Pending />;
  if (group.IsMember || !(group.isClose || group.IsInvited)) return null;
  return (
    <ActionButton look="pill" onClick={tapped} label={`Join ${group.GroupName}`}>
      Join
    </ActionButton>
  );
}
