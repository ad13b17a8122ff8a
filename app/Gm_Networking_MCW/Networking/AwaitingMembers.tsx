import { letIn, turnAway } from '../../Gm_Networking_MCS/changeStanding';
import type { GroupMember } from '../../Gm_Networking_MCS/groupMembers';
import { type Group, waitingFor } from '../../Gm_Networking_MCS/groups';
import { fullName } from '../../Gm_Networking_MCS/people';
import { useList } from '../../runtime/questions/list';
import { showFeedback } from '../../runtime/screens/feedback';
import { ActionButton } from '../../ui/ActionButton';
import { Card } from '../../ui/Card';
import { SectionHeader } from '../../ui/SectionHeader';
import type { GroupMemberEvents } from './GroupMemberEvents';
import { PersonRow } from './PersonRow';

interface AwaitingMembersProps extends Pick<GroupMemberEvents, 'MemberEvent'> {
  group: Group;
}

/** Those who have asked to join, for the administrator; nothing while nobody waits. */
export function AwaitingMembers({ group, MemberEvent }: AwaitingMembersProps) {
  const people = useList(waitingFor(group));
  const waiting = people.is === 'ready' ? people.rows.filter(({ IsWaiting }) => IsWaiting) : [];

  async function ignore(person: GroupMember): Promise<void> {
    await turnAway(person);
    showFeedback('info', 'Request Ignored');
  }

  if (!waiting.length) return null;
  return (
    <section aria-label="Waiting to join">
      <SectionHeader title="Waiting to join" />
      <Card isPadded={false}>
        <ul>
          {waiting.map((person) => (
            <PersonRow key={person.UserID} person={person} hasSchool onClick={() => MemberEvent(person)}>
              <ActionButton look="solid" onClick={() => letIn(person, group)} label={`Accept ${fullName(person)}`}>
                Accept
              </ActionButton>
              <ActionButton look="quiet" onClick={() => ignore(person)} label={`Ignore ${fullName(person)}`}>
                Ignore
              </ActionButton>
            </PersonRow>
          ))}
        </ul>
      </Card>
    </section>
  );
}
