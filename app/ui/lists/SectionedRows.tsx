/*
 * Collects rows into one array per heading, then draws each array as a titled card with a
 * `LongList` of its own; a `Map` keeps the sections in the order in which their headings first
 * appear.
 */
import type { ReactElement } from 'react';
import { Card } from '../frames/Card';
import { SectionHeader } from '../frames/SectionHeader';
import { Stack } from '../frames/Stack';
import { LongList } from './LongList';

interface SectionedRowsProps<Row> {
  rows: Row[];
  headingOf(row: NoInfer<Row>): string;
  /** Returns a list item with a key. */
  children(row: Row): ReactElement;
}

/** Groups rows under headings, such as days. The rows must already be in order. */
export function SectionedRows<Row extends object>({ rows, headingOf, children }: SectionedRowsProps<Row>) {
  const sections = new Map<string, Row[]>();
  for (const row of rows) {
    const heading = headingOf(row);
    // `push` returns the new length, which is at least 1, so a new array is made only for a
    // heading without one.
    if (!sections.get(heading)?.push(row)) sections.set(heading, [row]);
  }
  // `rowsAbove` counts the rows in earlier sections because equal headings are adjacent: after
  // sections of 3 and 4 rows, the next one gets 7.
  return (
    <Stack>
      {[...sections].map(([heading, ofSection]) => (
        <section key={heading} aria-label={heading}>
          <SectionHeader title={heading} />
          <Card isPadded={false}>
            <LongList rows={ofSection} rowsAbove={rows.indexOf(ofSection[0]!)}>
              {children}
            </LongList>
          </Card>
        </section>
      ))}
    </Stack>
  );
}
