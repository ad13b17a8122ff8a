/*
 * Shows the people it is given in a tall sheet, narrowed by a name search, each with a button that
 * removes them. It keeps the search text and nothing else: the people belong to the caller.
 */
import { X } from 'lucide-react';
import { useDeferredValue, useState } from 'react';
import { fullName, type Person } from '../../Gm_Networking_MCS/people';
import { listOf } from '../../runtime/questions/listState';
import { occursIn } from '../../runtime/texts/search';
import { BottomSheet } from '../../ui/BottomSheet';
import { IconButton } from '../../ui/IconButton';
import { SearchField } from '../../ui/SearchField';
import { StatedList } from '../../ui/StatedList';
import { PersonRow } from './PersonRow';

interface RemoveMembersProps {
  people: Person[];
  /**
   * Called on the first tap, with no question asked here. The row stays until the caller passes
   * people without that person.
   */
  onRemove(person: Person): void;
  ClosePopup(): void;
}

/** Everybody in a group with a cross, and a search for the one who is meant. */
export function RemoveMembers({ people, onRemove, ClosePopup }: RemoveMembersProps) {
  const [Search, setSearch] = useState('');
  // The field follows Search at once, while the filter may lag behind, so typing stays smooth in a
  // large group. The rows get this same value as typed, which keeps them in step with the filter.
  const sought = useDeferredValue(Search);
  const found = people.filter((person) => occursIn(sought, fullName(person)));
  return (
    <BottomSheet title="Members" isTall onClose={ClosePopup}>
      <SearchField label="Search by name" value={Search} onChange={setSearch} />
      <StatedList list={listOf(found)} empty="Nobody of that name.">
        {(rows) => (
          <ul>
            {rows.map((person) => (
              <PersonRow
                key={person.UserID}
                person={person}
                typed={sought}
                action={<IconButton Icon={X} size={20} label={`Remove ${fullName(person)}`} onClick={() => onRemove(person)} />}
              />
            ))}
          </ul>
        )}
      </StatedList>
    </BottomSheet>
  );
}
