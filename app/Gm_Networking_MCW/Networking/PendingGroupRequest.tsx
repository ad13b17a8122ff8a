import { cancelRequest } from '../../Gm_Networking_MCS/changeStanding';
import { type Group, requestsToGroups } from '../../Gm_Networking_MCS/groups';
import { useList } from '../../runtime/questions/list';
import { showFeedback } from '../../runtime/screens/feedback';
import { ActionButton } from '../../ui/ActionButton';
import { Card } from '../../ui/Card';
import { SectionHeader } from '../../ui/SectionHeader';
import { StatedList } from '../../ui/StatedList';
import { GroupRow } from './GroupRow';

/** Groups whose administrator has not answered yet. */
export function PendingGroupRequest({ onListClickEvent }: { onListClickEvent(group: Group): void }) {
  async function cancel(group: Group): Promise<void> {
    await cancelRequest(group);
    showFeedback('success', 'Request cancelled successfully');
  }

  return (
    <section aria-label="Sent">
      <SectionHeader title="Sent" />
      <StatedList list={useList(requestsToGroups)} empty="You are not waiting for any group." isGone={({ IsPending }) => !IsPending}>
        {(groups) => (
          <Card isPadded={false}>
            <ul>
              {groups.map((group) => (
                <GroupRow
                  key={group.GroupID}
                  group={group}
                  isGone={!group.IsPending}
                  onClick={() => onListClickEvent(group)}
                  action={
                    <ActionButton look="pill" onClick={() => cancel(group)} label={`Cancel the request to ${group.GroupName}`}>
                      Cancel
                    </ActionButton>
                  }
                />
              ))}
            </ul>
          </Card>
        )}
      </StatedList>
    </section>
  );
}
