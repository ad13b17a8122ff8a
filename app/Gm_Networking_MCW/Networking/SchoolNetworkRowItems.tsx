/*
 * Draws a person's row with a connect control and an options button, for the school and wider
 * lists alike.
 */
import { Ellipsis } from 'lucide-react';
import { memo } from 'react';
import { fullName, type Person } from '../../Gm_Networking_MCS/people';
import { IconButton } from '../../ui/buttons/IconButton';
import { Connection } from './Connection';
import type { MemberEvents } from './MemberEvents';
import { PersonRow } from './PersonRow';

interface SchoolNetworkRowItemsProps extends MemberEvents {
  SchoolListCurrent: Person;
  /**
   * The search text behind the current rows, passed through to PersonRow.
   */
  typed: string;
  /** Also shows the school, in lists with people from several schools. */
  hasSchool?: boolean;
}

/**
 * Memo skips rows whose props are unchanged while a list renders again. The events take the person
 * as an argument so that all rows can share the same functions; a new closure for each row would
 * undo this.
 */
export const SchoolNetworkRowItems = memo(function SchoolNetworkRowItems({
  SchoolListCurrent: person,
  typed,
  hasSchool,
  ListOnclickEvent,
  ShowPopupEvent,
}: SchoolNetworkRowItemsProps) {
  return (
    <PersonRow
      person={person}
      typed={typed}
      hasSchool={hasSchool}
      hasCloseSign
      onClick={() => ListOnclickEvent(person)}
      action={
        <>
          <Connection person={person} />
          <IconButton Icon={Ellipsis} label={`Options for ${fullName(person)}`} onClick={() => ShowPopupEvent(person)} />
        </>
      }
    />
  );
});
