import { Ellipsis, HeartHandshake } from 'lucide-react';
import { memo } from 'react';
import { fullName, type Person } from '../../Gm_Networking_MCS/people';
import { IconButton } from '../../ui/IconButton';
import { Pending } from '../../ui/Pending';
import type { MemberEvents } from './MemberEvents';
import { PersonRow } from './PersonRow';
import styles from './RowItems.module.css';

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
      onClick={() => ListOnclickEvent(person)}
      action={
        <>
          {person.IsPending && <Pending />}
          {person.IsClose && <HeartHandshake className={styles.close} role="img" aria-label="In your close network" />}
          <IconButton Icon={Ellipsis} label={`Options for ${fullName(person)}`} onClick={() => ShowPopupEvent(person)} />
        </>
      }
    />
  );
});
