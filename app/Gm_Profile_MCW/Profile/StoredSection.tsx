import type { ReactNode } from 'react';
import type { LocalTable } from '../../runtime/database/localTable';
import type { SyncUnit } from '../../runtime/database/syncUnits';
import { useStoredList } from '../../runtime/questions/storedList';
import { StatedList } from '../../ui/lists/StatedList';
import { ListToCome } from '../../ui/lists/ToCome';

interface StoredSectionProps<Row> {
  table: LocalTable<Row> & { SyncUnit: SyncUnit };
  /** Gets a row of default values if the member hasn't filled in the section. */
  children(row: Row): ReactNode;
}

/** Opens a form only once the profile has loaded. Saving earlier would overwrite it with empty values. */
export function StoredSection<Row>({ table, children }: StoredSectionProps<Row>) {
  const stored = useStoredList(table);
  const list = stored.is === 'empty' ? { is: 'ready' as const, rows: [table.blank()] } : stored;
  return (
    <StatedList list={list} empty="" skeleton={<ListToCome isBare />}>
      {([row]) => children(row!)}
    </StatedList>
  );
}
