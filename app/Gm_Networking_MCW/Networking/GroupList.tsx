import { Plus } from 'lucide-react';
import type { ReactElement, ReactNode } from 'react';
import type { Group } from '../../Gm_Networking_MCS/groups';
import type { SearchableQuestion } from '../../runtime/questions/list';
import { ActionButton } from '../../ui/buttons/ActionButton';
import { SearchedList } from '../../ui/lists/SearchedList';
import { ListToCome } from '../../ui/lists/ToCome';

export interface GroupEvents {
  onListClickEvent(group: Group): void;
  CreateGroupEvent(): void;
}

interface GroupListProps {
  groups: SearchableQuestion<Group>;
  /** Shown if the list is empty. */
  empty: ReactNode;
  /** Hides groups that don't belong in this list. */
  isShown?(group: Group): boolean;
  CreateGroupEvent(): void;
  children(group: Group, typed: string): ReactElement;
}

/** Groups, with a search by name and a button for a new one. */
export const GroupList = ({ groups, CreateGroupEvent, ...list }: GroupListProps) => (
  <SearchedList
    question={groups}
    label="Search by name"
    nothingFound="No groups by that name."
    skeleton={<ListToCome isSquare />}
    tool={
      <ActionButton look="solid" onClick={CreateGroupEvent} label="New group">
        <Plus size={20} aria-hidden="true" /> New
      </ActionButton>
    }
    {...list}
  />
);
