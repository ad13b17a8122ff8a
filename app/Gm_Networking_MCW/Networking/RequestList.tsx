/*
 * Frames a list of requests with a title and leaves the look of each row to the caller. StatedList
 * handles the states without rows, and LongList gets the rows themselves.
 */
import type { ReactElement } from 'react';
import type { ListState } from '../../runtime/questions/listState';
import { Card } from '../../ui/frames/Card';
import { SectionHeader } from '../../ui/frames/SectionHeader';
import { LongList } from '../../ui/lists/LongList';
import { StatedList } from '../../ui/lists/StatedList';
import styles from './RequestList.module.css';

interface RequestListProps<Row> {
  title: string;
  requests: ListState<Row>;
  empty: string;
  /**
   * Draws one row. LongList is told a height of 120 for each, so keep the two in agreement.
   */
  children(row: Row): ReactElement;
}

/** Unanswered requests, sent or received. */
export function RequestList<Row extends object>({ title, requests, empty, children }: RequestListProps<Row>) {
  // The section's class is looked up by the name of the list's state, so the stylesheet's class
  // names have to match those states.
  return (
    <section className={styles[requests.is]} aria-label={title}>
      <SectionHeader title={title} />
      <StatedList list={requests} empty={empty}>
        {(rows) => (
          <Card isPadded={false}>
            <LongList rows={rows} rowHeight={120}>
              {children}
            </LongList>
          </Card>
        )}
      </StatedList>
    </section>
  );
}
