import type { ReactNode } from 'react';
import { letIn, turnAway } from '../../Gm_Networking_MCS/changeMembership';
import type { GroupMember } from '../../Gm_Networking_MCS/groupMembers';
import { type Group, waitingFor } from '../../Gm_Networking_MCS/groups';
import { fullName } from '../../Gm_Networking_MCS/people';
import { useList } from '../../runtime/questions/list';
import { filtered } from '../../runtime/questions/listState';
import { showFeedback } from '../../runtime/screens/feedback';
import { Card } from '../../ui/frames/Card';
import { SectionHeader } from '../../ui/frames/SectionHeader';
import { Answer, Answers } from '../../ui/lists/Answers';
import { StatedList } from '../../ui/lists/StatedList';
import type { GroupMemberEvents } from './GroupMemberEvents';
import { PersonRow } from './PersonRow';

interface AwaitingMembersProps extends Pick<GroupMemberEvents, 'MemberEvent'> {
  group: Group;
  /** The content below. It is rendered only once the requests have loaded, so that they don't push it down. */
  children: ReactNode;
}

/** Requests to join, shown to the administrator; nothing if there are none. */
export function AwaitingMembers({ group, MemberEvent, children }: AwaitingMembersProps) {
  const people = useList(waitingFor(group));

  async function refuse(person: GroupMember): Promise<void> {
    await turnAway(person);
    showFeedback('info', 'Request Ignored');
  }

  return (
    <>
      <StatedList list={people.is === 'failed' ? { is: 'empty' } : filtered(people, ({ IsWaiting }) => IsWaiting)} empty="">
        {(waiting) => (
          <section aria-label="Waiting to join">
            <SectionHeader title="Waiting to join" />
            <Card isPadded={false}>
              <ul>
                {waiting.map((person) => (
                  <PersonRow key={person.UserID} person={person} hasSchool onClick={() => MemberEvent(person)}>
                    <Answers>
                      <Answer look="solid" label={`Accept ${fullName(person)}`} said={`${person.FName} is in the group`} give={() => letIn(person, group)}>
                        Accept
                      </Answer>
                      <Answer look="quiet" label={`Decline ${fullName(person)}`} said="Declined" give={() => refuse(person)}>
                        Decline
                      </Answer>
                    </Answers>
                  </PersonRow>
                ))}
              </ul>
            </Card>
          </section>
        )}
      </StatedList>
      {people.is !== 'loading' && children}
    </>
  );
}
