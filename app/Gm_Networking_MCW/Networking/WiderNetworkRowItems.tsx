import { Ellipsis } from 'lucide-react';
import { memo } from 'react';
import { fullName, type Person } from '../../Gm_Networking_MCS/people';
import { IconButton } from '../../ui/IconButton';
import { Connection } from './Connection';
import type { MemberEvents } from './MemberEvents';
import { PersonRow } from './PersonRow';

interface WiderNetworkRowItemsProps extends MemberEvents {
  SchoolListCurrent: Person;
  typed: string;
}

export const WiderNetworkRowItems = memo(function WiderNetworkRowItems({
  SchoolListCurrent: person,
  typed,
  ListOnclickEvent,
  ShowPopupEvent,
}: WiderNetworkRowItemsProps) {
  return (
    <PersonRow
      person={person}
      typed={typed}
      hasCloseSign
      hasSchool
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
