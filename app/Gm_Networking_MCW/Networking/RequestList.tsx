import type { ReactNode } from 'react';
import type { Person } from '../../Gm_Networking_MCS/people';
import type { ListState } from '../../runtime/questions/listState';
import { Card } from '../../ui/Card';
import { SectionHeader } from '../../ui/SectionHeader';
import { StatedList } from '../../ui/StatedList';

interface RequestListProps {
  title: string;
  requests: ListState<Person>;
  empty: string;
  children(person: Person): ReactNode;
}

/** Members between whom and the signed-in one a request waits for its answer. */
export function RequestList({ title, requests, empty, children }: RequestListProps) {
  return (
    <section aria-label={title}>
      <SectionHeader title={title} />
      <StatedList list={requests} empty={empty} isGone={({ IsPending }) => !IsPending}>
        {(people) => (
          <Card isPadded={false}>
            <ul>{people.map(children)}</ul>
          </Card>
        )}
      </StatedList>
    </section>
  );
}
