import { Ellipsis } from 'lucide-react';
import { memo } from 'react';
import { fullName, type Person } from '../../Gm_Networking_MCS/people';
import { IconButton } from '../../ui/IconButton';
import { Connection } from './Connection';
import type { MemberEvents } from './MemberEvents';
import { PersonRow } from './PersonRow';

interface SchoolNetworkRowItemsProps extends MemberEvents {
  SchoolListCurrent: Person;
  typed: string;
}

export const SchoolNetworkRowItems = memo(function SchoolNetworkRowItems({
  SchoolListCurrent: person,
  typed,
  ListOnclickEvent,
  ShowPopupEvent,
}: SchoolNetworkRowItemsProps) {
  return (
    <PersonRow
      person={person}
      typed={typed}
      hasCloseSign
      onClick={() => ListOnclickEvent(person)}
      action={
        <>
          <Connection person={person} isCrowded />
          <IconButton Icon={Ellipsis} label={`Options for ${fullName(person)}`} onClick={() => ShowPopupEvent(person)} />
        </>
      }
    />
  );
});
