import type { ReactNode } from 'react';
import type { ReportedUserListItem } from '../../Gm_Profile_IS/privacy';
import type { Value } from '../../runtime/records/record';
import { dateText, inOneLine, parseServerTime, readableDate } from '../../runtime/texts/format';
import { ListRow } from '../../ui/lists/ListRow';
import { Matched } from '../../ui/lists/Matched';
import { Portrait } from '../../ui/pictures/Picture';

interface ReportedUsersRowItemsProps {
  ReportedUserListListCurrent: Value<typeof ReportedUserListItem>;
  typed: string;
  action?: ReactNode;
}

/** A member whom the reader has blocked or reported, with the date. */
export function ReportedUsersRowItems({ ReportedUserListListCurrent, typed, action }: ReportedUsersRowItemsProps) {
  const { FName, LName, IMAGEBINARY, SchoolName, CreatedOn } = ReportedUserListListCurrent;
  const name = `${FName} ${LName}`;
  return (
    <ListRow
      picture={<Portrait picture={IMAGEBINARY} name={name} />}
      title={<Matched text={name} typed={typed} />}
      detail={inOneLine(SchoolName, readableDate(dateText(parseServerTime(CreatedOn))))}
      action={action}
    />
  );
}
