import { Plus } from 'lucide-react';
import { type ReactNode, useDeferredValue } from 'react';
import { AllGroupListItem } from '../../Gm_Networking_IS/groups';
import type { Group } from '../../Gm_Networking_MCS/groups';
import type { ListState } from '../../runtime/questions/listState';
import { usePagedList } from '../../runtime/questions/pagedList';
import { useVisitState } from '../../runtime/screens/visitState';
import { occursIn } from '../../runtime/texts/search';
import { ActionButton } from '../../ui/ActionButton';
import { Card } from '../../ui/Card';
import { LongList } from '../../ui/LongList';
import { SearchField } from '../../ui/SearchField';
import { Stack } from '../../ui/Stack';
import { StatedList } from '../../ui/StatedList';
import styles from './GroupList.module.css';

export interface GroupEvents {
  onListClickEvent(group: Group): void;
  CreateGroupEvent(): void;
}

interface GroupListProps {
  /** Names the list on this phone. */
  name: string;
  ask(page: number): Promise<Group[]>;
  /** The first answer holds all groups. */
  isOnePage?: boolean;
  /** A sentence for a list without groups. */
  empty: string;
  /** Whether a group no longer belongs here. */
  isGone?(group: Group): boolean;
  CreateGroupEvent(): void;
  /** Draws a group; `typed` is what the member looks for. */
  children(group: Group, typed: string): ReactNode;
}

/** Groups with a search by name, and the way to a new one. */
export function GroupList({ name, ask, isOnePage, empty, isGone, CreateGroupEvent, children }: GroupListProps) {
  const [Search, setSearch] = useVisitState(`${name} search`, '');
  const sought = useDeferredValue(Search.trim());
  const groups = usePagedList({ name, row: AllGroupListItem, key: 'GroupID', ask, isOnePage });
  return (
    <Stack>
      <div className={styles.tools}>
        <SearchField label="Search by name" value={Search} onChange={setSearch} />
        <ActionButton look="solid" onClick={CreateGroupEvent} label="New group">
          <Plus size={20} aria-hidden="true" /> New
        </ActionButton>
      </div>
      <StatedList list={named(sought, groups)} empty={sought ? 'No group of that name.' : empty} isGone={isGone}>
        {(rows) => (
          <Card isPadded={false}>
            <LongList rows={rows}>{(group) => children(group, sought)}</LongList>
          </Card>
        )}
      </StatedList>
    </Stack>
  );
}

/** While pages are missing, the list goes on to load them, as its end is in sight. */
function named(sought: string, groups: ListState<Group>): ListState<Group> {
  if (groups.is !== 'ready' || !sought) return groups;
  const rows = groups.rows.filter(({ GroupName }) => occursIn(sought, GroupName));
  return rows.length || groups.rest ? { ...groups, rows } : { is: 'empty' };
}
