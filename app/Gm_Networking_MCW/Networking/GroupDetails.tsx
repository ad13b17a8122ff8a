import { Pencil, UsersRound } from 'lucide-react';
import type { ReactNode } from 'react';
import type { Group } from '../../Gm_Networking_MCS/groups';
import { ActionButton } from '../../ui/buttons/ActionButton';
import { Card } from '../../ui/frames/Card';
import { Stack } from '../../ui/frames/Stack';
import { TextToCome } from '../../ui/lists/ToCome';
import { Picture } from '../../ui/pictures/Picture';
import { ReunionScene } from '../../ui/pictures/Scene';
import { AboutGroup } from './AboutGroup';
import { AwaitingMembers } from './AwaitingMembers';
import styles from './GroupDetails.module.css';
import type { GroupMemberEvents } from './GroupMemberEvents';
import { GroupMembers } from './GroupMembers';
import { membersIn } from './GroupRow';
import { JoinGroup } from './JoinGroup';

interface GroupDetailsProps extends GroupMemberEvents {
  group: Group;
  EditGroupEvent(): void;
  /** Shown at the end. */
  children: ReactNode;
}

/** A group's description and its members. */
export function GroupDetails({ group, EditGroupEvent, children, ...events }: GroupDetailsProps) {
  const others = (
    <>
      <GroupMembers group={group} {...events} />
      {children}
    </>
  );
  return (
    <Stack>
      <Card isPadded={false}>
        <Picture picture={group.IMG} ratio="5 / 2" otherwise={<ReunionScene />} />
        <div className={styles.texts}>
          <h2 dir="auto">{group.GroupName}</h2>
          <div className={styles.bar}>
            <p className={styles.size}>
              <UsersRound aria-hidden="true" /> {membersIn(group)}
            </p>
            {group.IsAdmin ? (
              <ActionButton look="pill" onClick={EditGroupEvent}>
                <Pencil size={18} aria-hidden="true" /> Edit
              </ActionButton>
            ) : (
              <JoinGroup group={group} />
            )}
          </div>
          <AboutGroup group={group} />
        </div>
      </Card>
      {group.IsAdmin ? (
        <AwaitingMembers group={group} MemberEvent={events.MemberEvent}>
          {others}
        </AwaitingMembers>
      ) : (
        others
      )}
    </Stack>
  );
}

/** Placeholder while the group is loading. */
export const GroupToCome = () => (
  <Card isPadded={false}>
    <Picture picture="" ratio="5 / 2" />
    <div className={styles.texts}>
      <h2>
        <TextToCome width="70%" />
      </h2>
      <div className={styles.bar}>
        <TextToCome width="35%" />
      </div>
    </div>
  </Card>
);
