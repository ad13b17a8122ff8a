import { type ReactNode, useDeferredValue } from 'react';
import { MentorListItem } from '../../Gm_Mentoring_IS/mentoring';
import type { Mentorship } from '../../Gm_Mentoring_MCS/mentoring';
import { fullName } from '../../Gm_Networking_MCS/people';
import { listOf } from '../../runtime/questions/listState';
import { usePagedList } from '../../runtime/questions/pagedList';
import { useVisitState } from '../../runtime/screens/visitState';
import { occursIn } from '../../runtime/texts/search';
import { SearchField } from '../../ui/SearchField';
import { Stack } from '../../ui/Stack';
import { StatedList } from '../../ui/StatedList';

export interface MentorshipEvents {
  OpenMentorChatEvent(other: Mentorship): Promise<void>;
  MemberEvent(other: Mentorship): void;
}

interface MentorListProps {
  /** Names the list on this phone. */
  name: string;
  ask(): Promise<Mentorship[]>;
  /** A sentence for a list without rows. */
  empty: string;
  /** Whether somebody no longer belongs into the list. */
  isGone?(person: Mentorship): boolean;
  /** Draws the rows; `typed` is what the member looks for. */
  children(rows: Mentorship[], typed: string): ReactNode;
}

/** Mentors or mentees, with a search in all that their rows say. */
export function MentorList({ name, ask, empty, isGone, children }: MentorListProps) {
  const [Search, setSearch] = useVisitState(`${name} search`, '');
  const sought = useDeferredValue(Search.trim());
  const people = usePagedList({ name, row: MentorListItem, key: 'UserID', ask, isOnePage: true });
  const isFound = (person: Mentorship) => occursIn(sought, fullName(person), person.Title, person.SCHOOLNAME, person.EXPERTISE);
  return (
    <Stack>
      <SearchField label="Search by name, school or subject" value={Search} onChange={setSearch} />
      <StatedList list={people.is === 'ready' ? listOf(people.rows.filter(isFound)) : people} empty={sought ? 'Nobody here fits that.' : empty} isGone={isGone}>
        {(rows) => children(rows, sought)}
      </StatedList>
    </Stack>
  );
}
