import type { ReactNode } from 'react';
import { Card } from './Card';
import { SectionHeader } from './SectionHeader';
import { Stack } from './Stack';

interface SectionedRowsProps<Row> {
  rows: Row[];
  headingOf(row: NoInfer<Row>): string;
  /** A list item, with a key. */
  children(row: Row): ReactNode;
}

/** Rows under headings, such as their days, which follow each other as the rows do. */
export function SectionedRows<Row>({ rows, headingOf, children }: SectionedRowsProps<Row>) {
  const sections = new Map<string, Row[]>();
  for (const row of rows) sections.set(headingOf(row), [...(sections.get(headingOf(row)) ?? []), row]);
  return (
    <Stack>
      {[...sections].map(([heading, ofSection]) => (
        <section key={heading} aria-label={heading}>
          <SectionHeader title={heading} />
          <Card isPadded={false}>
            <ul>{ofSection.map(children)}</ul>
          </Card>
        </section>
      ))}
    </Stack>
  );
}
