import { type ReactNode, useDeferredValue, useState } from 'react';
import type { GroupMember } from '../../Gm_Networking_MCS/groupMembers';
import { type Group, membersOf } from '../../Gm_Networking_MCS/groups';
import { fullName, type Person } from '../../Gm_Networking_MCS/people';
import { useList } from '../../runtime/questions/list';
import { filtered, precededBy } from '../../runtime/questions/listState';
import { isNameOf } from '../../runtime/texts/search';
import { LongList } from '../../ui/lists/LongList';
import { SearchField } from '../../ui/lists/SearchField';
import { StatedList } from '../../ui/lists/StatedList';
import { BottomSheet } from '../../ui/sheets/BottomSheet';
import { nobodyFound } from './InviteFriend';
import { PersonRow } from './PersonRow';

interface GroupPeopleProps {
  group: Group;
  /** People who were just chosen and will be added when the form is saved. */
  added?: Person[];
  isShown?(person: GroupMember): boolean;
  onClick?(person: Person): void;
  /** The button beside each person. */
  action(person: Person | GroupMember): ReactNode;
  ClosePopup(): void;
}

/** Everybody in a group, with a search by name. */
export function GroupPeople({ group, added = [], isShown = () => true, onClick, action, ClosePopup }: GroupPeopleProps) {
  const [Search, setSearch] = useState('');
  const searchText = useDeferredValue(Search.trim());
  const members = filtered(useList(membersOf(group), searchText), isShown);
  const people = precededBy<Person | GroupMember>(
    added.filter((person) => isNameOf(searchText, fullName(person))),
    members,
  );
  return (
    <BottomSheet title="Members" isTall onClose={ClosePopup}>
      <SearchField label="Search by name" value={Search} onChange={setSearch} />
      <StatedList list={people} empty={nobodyFound} searchText={searchText}>
        {(rows) => (
          <LongList rows={rows}>
            {(person) => (
              <PersonRow
                key={person.UserID}
                person={person}
                typed={searchText}
                hasSchool
                onClick={onClick && (() => onClick(person))}
                action={action(person)}
              />
            )}
          </LongList>
        )}
      </StatedList>
    </BottomSheet>
  );
}
