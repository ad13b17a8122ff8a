import type { ReactNode } from 'react';
import type { Group } from '../../Gm_Networking_MCS/groups';
import { ListRow } from '../../ui/lists/ListRow';
import { Matched } from '../../ui/lists/Matched';
import { GroupPicture } from '../../ui/pictures/Picture';

interface GroupRowProps {
  group: Pick<Group, 'GroupName' | 'IMG' | 'TOTALMEMBERS'>;
  /** The search text; matching letters are highlighted. */
  typed?: string;
  onClick(): void;
  action?: ReactNode;
  children?: ReactNode;
}

export const membersIn = ({ TOTALMEMBERS }: Pick<Group, 'TOTALMEMBERS'>) => `${TOTALMEMBERS} ${TOTALMEMBERS === 1 ? 'Member' : 'Members'}`;

export function GroupRow({ group, typed = '', ...row }: GroupRowProps) {
  return <ListRow {...row} picture={<GroupPicture picture={group.IMG} />} title={<Matched text={group.GroupName} typed={typed} />} detail={membersIn(group)} />;
}
