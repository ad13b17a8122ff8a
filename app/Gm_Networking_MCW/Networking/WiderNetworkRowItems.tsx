import { Ellipsis, HeartHandshake } from 'lucide-react';
import { memo } from 'react';
import { connect } from '../../Gm_Networking_MCS/changeRelation';
import { fullName, type Person } from '../../Gm_Networking_MCS/people';
import { ActionButton } from '../../ui/ActionButton';
import { IconButton } from '../../ui/IconButton';
import { Pending } from '../../ui/Pending';
import type { MemberEvents } from './MemberEvents';
import { PersonRow } from './PersonRow';
import styles from './RowItems.module.css';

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
  const name = fullName(person);
  return (
    <PersonRow
      person={person}
      typed={typed}
      hasSchool
      onClick={() => ListOnclickEvent(person)}
      action={
        <>
          {person.IsPending && <Pending />}
          {person.IsClose && <HeartHandshake className={styles.close} role="img" aria-label="In your close network" />}
          {!person.IsPending && !person.IsClose && (
            <ActionButton look="pill" onClick={() => connect(person)} label={`Add ${name}`}>
              Add
            </ActionButton>
          )}
          <IconButton Icon={Ellipsis} label={`Options for ${name}`} onClick={() => ShowPopupEvent(person)} />
        </>
      }
    />
  );
});
