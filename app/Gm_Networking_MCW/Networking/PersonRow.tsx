import type { ReactNode } from 'react';
import { fullName, type Person } from '../../Gm_Networking_MCS/people';
import { OneLine } from '../../ui/frames/OneLine';
import { ListRow } from '../../ui/lists/ListRow';
import { Matched } from '../../ui/lists/Matched';
import { Portrait } from '../../ui/pictures/Picture';
import { CloseSign } from './CloseSign';

interface PersonRowProps {
  person: Person;
  /** What the member looks for; its letters stand out. */
  typed?: string;
  /** Shows the school too, where members of several meet. */
  hasSchool?: boolean;
  /** Marks those of the close network. */
  hasCloseSign?: boolean;
  onClick?(): void;
  action?: ReactNode;
  children?: ReactNode;
}

/** A member in a list. */
export function PersonRow({ person, typed = '', hasSchool = false, hasCloseSign = false, ...row }: PersonRowProps) {
  const { Title, SchoolName, BatchName, BadgeURL, IMAGEBINARY, IsClose } = person;
  const name = fullName(person);
  const years = (
    <>
      {Title && BatchName && '· '}
      {/* The badge says it to the eye. */}
      {hasSchool && <span className={BadgeURL && 'visually-hidden'}>{SchoolName} </span>}
      {BatchName}
    </>
  );
  return (
    <ListRow
      {...row}
      picture={<Portrait picture={IMAGEBINARY} name={name} badge={hasSchool ? BadgeURL : ''} />}
      title={
        <OneLine isName rest={hasCloseSign && IsClose && <CloseSign size={16} />}>
          <Matched text={name} typed={typed} />
        </OneLine>
      }
      detail={<OneLine rest={years}>{Title}</OneLine>}
    />
  );
}
