import { declineGroup, joinGroup } from '../../Gm_Networking_MCS/changeMembership';
import { type Group, invitationsToGroups } from '../../Gm_Networking_MCS/groups';
import { useList } from '../../runtime/questions/list';
import { filtered } from '../../runtime/questions/listState';
import { showFeedback } from '../../runtime/screens/feedback';
import { Answer, Answers } from '../../ui/lists/Answers';
import { GroupRow } from './GroupRow';
import { RequestList } from './RequestList';

/** Unanswered invitations. The stored list still has those that were just answered, so they are filtered out. */
export const useInvitations = () => filtered(useList(invitationsToGroups), ({ IsInvited }) => IsInvited);

/** Invitations to groups, with buttons to accept or decline. */
export function MyGroupRequest({ onListClickEvent }: { onListClickEvent(group: Group): void }) {
  async function accept(group: Group): Promise<void> {
    await joinGroup(group);
    showFeedback('success', 'Joined Successfully');
  }

  async function refuse(group: Group): Promise<void> {
    await declineGroup(group);
    showFeedback('info', 'Group Request Ignored');
  }

  return (
    <RequestList title="Invitations" requests={useInvitations()} empty="No invitations. When a group invites you, you'll see it here.">
      {(group) => (
        <GroupRow key={group.GroupID} group={group} onClick={() => onListClickEvent(group)}>
          <Answers>
            <Answer look="solid" label={`Accept ${group.GroupName}`} said="You're in the group" give={() => accept(group)}>
              Accept
            </Answer>
            <Answer look="quiet" label={`Decline ${group.GroupName}`} said="Declined" give={() => refuse(group)}>
              Decline
            </Answer>
          </Answers>
        </GroupRow>
      )}
    </RequestList>
  );
}
