import { cancelGroupRequest } from '../../Gm_Networking_MCS/changeMembership';
import { type Group, requestsToGroups } from '../../Gm_Networking_MCS/groups';
import { useList } from '../../runtime/questions/list';
import { filtered } from '../../runtime/questions/listState';
import { showFeedback } from '../../runtime/screens/feedback';
import { Answer, Answers } from '../../ui/lists/Answers';
import { GroupRow } from './GroupRow';
import { RequestList } from './RequestList';

/** Requests to join that the groups' administrators haven't answered yet. */
export function PendingGroupRequest({ onListClickEvent }: { onListClickEvent(group: Group): void }) {
  async function cancel(group: Group): Promise<void> {
    await cancelGroupRequest(group);
    showFeedback('success', 'Request cancelled successfully');
  }

  return (
    <RequestList title="Sent" requests={filtered(useList(requestsToGroups), ({ IsPending }) => IsPending)} empty="No requests waiting for an answer.">
      {(group) => (
        <GroupRow
          key={group.GroupID}
          group={group}
          onClick={() => onListClickEvent(group)}
          action={
            <Answers>
              <Answer look="quiet" label={`Cancel the request to ${group.GroupName}`} said="Cancelled" give={() => cancel(group)}>
                Cancel
              </Answer>
            </Answers>
          }
        />
      )}
    </RequestList>
  );
}
