import { Ellipsis } from 'lucide-react';
import { memo } from 'react';
import { fullName, type Person } from '../../Gm_Networking_MCS/people';
import { IconButton } from '../../ui/buttons/IconButton';
import type { MemberEvents } from './MemberEvents';
import { PersonRow } from './PersonRow';

interface CloseNetworkRowItemsProps extends MemberEvents {
  SchoolListCurrent: Person;
  typed: string;
}

export const CloseNetworkRowItems = memo(function CloseNetworkRowItems({
  SchoolListCurrent: person,
  typed,
  ListOnclickEvent,
  ShowPopupEvent,
}: CloseNetworkRowItemsProps) {
  return (
    <PersonRow
      person={person}
      typed={typed}
      hasSchool
      onClick={() => ListOnclickEvent(person)}
      action={<IconButton Icon={Ellipsis} label={`Options for ${fullName(person)}`} onClick={() => ShowPopupEvent(person)} />}
    />
  );
});
