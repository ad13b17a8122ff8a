import type { ReactNode } from 'react';
import type { ReportedUserListItem } from '../../Gm_Profile_IS/privacy';
import { listOf } from '../../runtime/questions/listState';
import { usePagedList } from '../../runtime/questions/pagedList';
import type { Kind, Value } from '../../runtime/records/record';
import { useVisitState } from '../../runtime/screens/visitState';
import { occursIn } from '../../runtime/texts/search';
import { Card } from '../../ui/Card';
import { SearchField } from '../../ui/SearchField';
import { Stack } from '../../ui/Stack';
import { StatedList } from '../../ui/StatedList';
import { ReportedUsersRowItems } from './ReportedUsersRowItems';

type Member = Value<typeof ReportedUserListItem>;

interface ListedMembersProps {
  /** Names the list on this phone. */
  name: string;
  row: Kind<Member>;
  ask(): Promise<Member[]>;
  /** A sentence for a list without anybody. */
  empty: string;
  actionFor?(member: Member): ReactNode;
}

/** The members whom somebody has blocked, or reported, with a search by name. */
export function ListedMembers({ name, row, ask, empty, actionFor }: ListedMembersProps) {
  const [Search, setSearch] = useVisitState(`${name} search`, '');
  const all = usePagedList({ name, row, key: 'UserID', ask, isOnePage: true });
  const isNobody = all.is === 'empty';
  const found = all.is === 'ready' ? listOf(all.rows.filter(({ FName, LName }) => occursIn(Search, `${FName} ${LName}`))) : all;
  return (
    <Stack>
      {!isNobody && <SearchField label="Search by name" value={Search} onChange={setSearch} />}
      <StatedList list={found} empty={isNobody ? empty : 'Nobody of that name.'}>
        {(members) => (
          <Card isPadded={false}>
            <ul>
              {members.map((member) => (
                <ReportedUsersRowItems key={member.UserID} ReportedUserListListCurrent={member} typed={Search} action={actionFor?.(member)} />
              ))}
            </ul>
          </Card>
        )}
      </StatedList>
    </Stack>
  );
}
