import { Ellipsis } from 'lucide-react';
import { useState } from 'react';
import { type Group, myGroups } from '../../Gm_Networking_MCS/groups';
import { IconButton } from '../../ui/buttons/IconButton';
import { NothingHere } from '../../ui/lists/NothingHere';
import { ReunionScene } from '../../ui/pictures/Scene';
import { type GroupEvents, GroupList } from './GroupList';
import { GroupRow } from './GroupRow';
import { PopupGroupOption } from './PopupGroupOption';

/** Groups that the member belongs to. */
export function MyGroup({ onListClickEvent, CreateGroupEvent, FindGroupEvent }: GroupEvents & { FindGroupEvent(): void }) {
  const [chosen, choose] = useState<Group>();
  return (
    <>
      <GroupList
        groups={myGroups}
        empty={
          <NothingHere Scene={ReunionScene} action="Find a group" onAction={FindGroupEvent}>
            You're not in any groups yet.
          </NothingHere>
        }
        isShown={({ IsMember }) => IsMember}
        CreateGroupEvent={CreateGroupEvent}
      >
        {(group, typed) => (
          <GroupRow
            key={group.GroupID}
            group={group}
            typed={typed}
            onClick={() => onListClickEvent(group)}
            // The administrator can neither leave nor block the group.
            action={!group.IsAdmin && <IconButton Icon={Ellipsis} label={`Options for ${group.GroupName}`} onClick={() => choose(group)} />}
          />
        )}
      </GroupList>
      {chosen && <PopupGroupOption group={chosen} ClosePopup={() => choose(undefined)} />}
    </>
  );
}
