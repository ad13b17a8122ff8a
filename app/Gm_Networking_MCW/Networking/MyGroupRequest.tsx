import { decline, join } from '../../Gm_Networking_MCS/changeStanding';
import { type Group, invitationsToGroups } from '../../Gm_Networking_MCS/groups';
import { useList } from '../../runtime/questions/list';
import { showFeedback } from '../../runtime/screens/feedback';
import { ActionButton } from '../../ui/ActionButton';
import { Card } from '../../ui/Card';
import { SectionHeader } from '../../ui/SectionHeader';
import { StatedList } from '../../ui/StatedList';
import { GroupRow } from './GroupRow';

/** How many wait for an answer. One that has just been answered is still in the list, and counts no more. */
export function useWaitingInvitations(): number {
  const invitations = useList(invitationsToGroups);
  return invitations.is === 'ready' ? invitations.rows.filter(({ IsInvited }) => IsInvited).length : 0;
}

/** Groups that would like to have the member, with the two answers. */
export function MyGroupRequest({ onListClickEvent }: { onListClickEvent(group: Group): void }) {
  async function accept(group: Group): Promise<void> {
    await join(group);
    showFeedback('success', 'Joined Successfully');
  }

  async function ignore(group: Group): Promise<void> {
    await decline(group);
    showFeedback('info', 'Group Request Ignored');
  }

  return (
    <section aria-label="Invitations">
      <SectionHeader title="Invitations" />
      <StatedList
        list={useList(invitationsToGroups)}
        empty="No invitations. When a group would like to have you, you read it here."
        isGone={({ IsInvited }) => !IsInvited}
      >
        {(groups) => (
          <Card isPadded={false}>
            <ul>
              {groups.map((group) => (
                <GroupRow key={group.GroupID} group={group} isGone={!group.IsInvited} onClick={() => onListClickEvent(group)}>
                  <ActionButton look="solid" onClick={() => accept(group)} label={`Accept ${group.GroupName}`}>
                    Accept
                  </ActionButton>
                  <ActionButton look="quiet" onClick={() => ignore(group)} label={`Ignore ${group.GroupName}`}>
                    Ignore
                  </ActionButton>
                </GroupRow>
              ))}
            </ul>
          </Card>
        )}
      </StatedList>
    </section>
  );
}
