import { allGroups } from '../../Gm_Networking_MCS/groups';
import { NothingHere } from '../../ui/lists/NothingHere';
import { ReunionScene } from '../../ui/pictures/Scene';
import { type GroupEvents, GroupList } from './GroupList';
import { GroupRow } from './GroupRow';
import { JoinGroup } from './JoinGroup';

/** All groups, the member's own first. */
export function AllGroup({ onListClickEvent, CreateGroupEvent }: GroupEvents) {
  return (
    <GroupList
      groups={allGroups}
      empty={<NothingHere Scene={ReunionScene}>No groups yet. Start the first one.</NothingHere>}
      CreateGroupEvent={CreateGroupEvent}
    >
      {(group, typed) => (
        <GroupRow key={group.GroupID} group={group} typed={typed} onClick={() => onListClickEvent(group)} action={<JoinGroup group={group} />} />
      )}
    </GroupList>
  );
}
