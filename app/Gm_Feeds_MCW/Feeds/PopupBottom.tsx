import { Check, School, UsersRound } from 'lucide-react';
import type { Audience } from '../../Gm_Feeds_MCS/posts';
import { myGroups } from '../../Gm_Networking_MCS/groups';
import { useNetworkCounts } from '../../Gm_Networking_MCS/networkCounts';
import { GroupRow } from '../../Gm_Networking_MCW/Networking/GroupRow';
import { useList } from '../../runtime/questions/list';
import { filtered } from '../../runtime/questions/listState';
import { OptionRow } from '../../ui/forms/OptionRow';
import { StatedList } from '../../ui/lists/StatedList';
import { BottomSheet } from '../../ui/sheets/BottomSheet';
import styles from './PopupBottom.module.css';

export type PopupType = 'Network' | 'Group';

export interface ChosenAudience {
  type: PopupType;
  name: string;
  audience: Audience;
}

export const schoolNetwork: ChosenAudience = { type: 'Network', name: 'School Network', audience: { IsSchoolNetwork: true } };
const closeNetwork: ChosenAudience = { type: 'Network', name: 'Close Network', audience: { IsSchoolNetwork: false } };

interface PopupBottomProps {
  PopupType: PopupType;
  chosen: ChosenAudience;
  /** Called without a choice if the member closes the sheet: the earlier choice is kept. */
  RefreshEvent(chosen?: ChosenAudience): void;
}

/** Lets the author choose who a post is for. */
export function PopupBottom({ PopupType, chosen, RefreshEvent }: PopupBottomProps) {
  const Choices = PopupType === 'Group' ? PopupChooseGroup : PopupChooseNetwork;
  return (
    <BottomSheet title={PopupType === 'Group' ? 'Choose a group' : 'Choose a network'} onClose={() => RefreshEvent()}>
      <Choices present={chosen} onChoose={RefreshEvent} />
    </BottomSheet>
  );
}

interface ChoicesProps {
  present: ChosenAudience;
  onChoose(chosen: ChosenAudience): void;
}

function PopupChooseNetwork({ present, onChoose }: ChoicesProps) {
  const counts = useNetworkCounts();
  const networks = [
    { chosen: schoolNetwork, Icon: School, count: counts?.SchoolNetworkCount },
    { chosen: closeNetwork, Icon: UsersRound, count: counts?.CloseNetworkCount },
  ];
  return (
    <ul>
      {networks.map(({ chosen, Icon, count }) => (
        <OptionRow key={chosen.name} Icon={Icon} isChosen={chosen.name === present.name} onClick={() => onChoose(chosen)}>
          {chosen.name} <span className={styles.count}>{count}</span>
        </OptionRow>
      ))}
    </ul>
  );
}

function PopupChooseGroup({ present, onChoose }: ChoicesProps) {
  const groups = filtered(useList(myGroups), ({ IsMember }) => IsMember);
  // Several groups may have the same name.
  const chosenId = 'Groupid' in present.audience && present.audience.Groupid;
  return (
    <StatedList list={groups} empty="You're not in any groups yet.">
      {(rows) => (
        <ul className={styles.groups}>
          {rows.map((group) => (
            <GroupRow
              key={group.GroupID}
              group={group}
              onClick={() => onChoose({ type: 'Group', name: group.GroupName, audience: { Groupid: group.GroupID } })}
              action={group.GroupID === chosenId && <Check className={styles.chosen} size={20} aria-label="Chosen" />}
            />
          ))}
        </ul>
      )}
    </StatedList>
  );
}
