import type { ReactNode } from 'react';
import type { LocalTable } from '../../runtime/database/localTable';
import type { SyncUnit } from '../../runtime/database/syncUnits';
import { useStoredList } from '../../runtime/questions/storedList';
import { StatedList } from '../../ui/lists/StatedList';
import { ListToCome } from '../../ui/lists/ToCome';

interface StoredSectionProps<Row> {
  table: LocalTable<Row> & { SyncUnit: SyncUnit };
  /** Gets a row of defaults where the member has told nothing yet. */
  children(row: Row): ReactNode;
}

/** A form opens once it is known what the profile holds: an earlier save would wipe that. */
export function StoredSection<Row>({ table, children }: StoredSectionProps<Row>) {
  const stored = useStoredList(table);
  const list = stored.is === 'empty' ? { is: 'ready' as const, rows: [table.blank()] } : stored;
  return (
    <StatedList list={list} empty="" skeleton={<ListToCome isBare />}>
      {([row]) => children(row!)}
    </StatedList>
  );
}
