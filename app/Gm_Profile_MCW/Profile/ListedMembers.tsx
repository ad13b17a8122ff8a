import type { ReactNode } from 'react';
import type { ReportedUserListItem } from '../../Gm_Profile_IS/privacy';
import type { SearchableQuestion } from '../../runtime/questions/list';
import type { Value } from '../../runtime/records/record';
import { SearchedList } from '../../ui/lists/SearchedList';
import { ReportedUsersRowItems } from './ReportedUsersRowItems';

type Member = Value<typeof ReportedUserListItem>;

interface ListedMembersProps {
  members: SearchableQuestion<Member>;
  /** A sentence that is shown if the list is empty. */
  empty: string;
  actionFor?(member: Member): ReactNode;
}

/** The members whom somebody has blocked or reported, with a search by name. */
export const ListedMembers = ({ members, empty, actionFor }: ListedMembersProps) => (
  <SearchedList question={members} label="Search by name" empty={empty} nothingFound="No one by that name.">
    {(member, typed) => <ReportedUsersRowItems key={member.UserID} ReportedUserListListCurrent={member} typed={typed} action={actionFor?.(member)} />}
  </SearchedList>
);
