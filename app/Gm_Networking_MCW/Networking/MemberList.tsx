import { type ReactNode, useDeferredValue } from 'react';
import { type Among, SearchNetworkPeople } from '../../Gm_Networking_MCS/members';
import { fullName, Person } from '../../Gm_Networking_MCS/people';
import { listOf } from '../../runtime/questions/listState';
import { usePagedList } from '../../runtime/questions/pagedList';
import { useVisitState } from '../../runtime/screens/visitState';
import { isNameOf } from '../../runtime/texts/search';
import { Card } from '../../ui/Card';
import { LongList } from '../../ui/LongList';
import { SearchField } from '../../ui/SearchField';
import { Stack } from '../../ui/Stack';
import { StatedList } from '../../ui/StatedList';

export interface MemberEvents {
  ListOnclickEvent(person: Person): void;
  ShowPopupEvent(person: Person): void;
}

interface MemberListProps {
  /** Names the list on this phone. */
  name: string;
  ask(page: number): Promise<Person[]>;
  /** The first answer holds everybody. */
  isOnePage?: boolean;
  /** Whom the list holds, for the search. */
  among?: Among;
  /** A sentence for a list without anybody. */
  empty: string;
  /** Whether somebody no longer belongs into the list. */
  isGone?(person: Person): boolean;
  /** Draws somebody; `typed` is what the member looks for. */
  children(person: Person, typed: string): ReactNode;
}

/** Members, a page at a time, with a search by name that also finds those whose page has not come yet. */
export function MemberList({ name, ask, isOnePage, among, empty, isGone, children }: MemberListProps) {
  const [Search, setSearch] = useVisitState(`${name} search`, '');
  const sought = useDeferredValue(Search.trim());
  const people = usePagedList({
    name,
    sought,
    row: Person,
    key: 'UserID',
    ask: sought ? () => SearchNetworkPeople(sought, among) : ask,
    isOnePage: isOnePage || sought !== '',
  });
  const found = people.is === 'ready' && sought ? listOf(people.rows.filter((person) => isNameOf(sought, fullName(person)))) : people;

  return (
    <Stack>
      <SearchField label="Search by name" value={Search} onChange={setSearch} />
      <StatedList list={found} empty={sought ? 'Nobody of that name.' : empty} isGone={isGone}>
        {(rows) => (
          <Card isPadded={false}>
            <LongList rows={rows}>{(person) => children(person, sought)}</LongList>
          </Card>
        )}
      </StatedList>
    </Stack>
  );
}
