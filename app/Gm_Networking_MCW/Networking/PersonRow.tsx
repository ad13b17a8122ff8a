import type { ReactNode } from 'react';
import { fullName, type Person } from '../../Gm_Networking_MCS/people';
import { OneLine } from '../../ui/frames/OneLine';
import { ListRow } from '../../ui/lists/ListRow';
import { Matched } from '../../ui/lists/Matched';
import { Portrait } from '../../ui/pictures/Picture';
import { CloseSign } from './CloseSign';

interface PersonRowProps {
  person: Person;
  /** The search text; matching letters are highlighted. */
  typed?: string;
  /** Also shows the school, in lists with people from several schools. */
  hasSchool?: boolean;
  /** Marks members of the close network. */
  hasCloseSign?: boolean;
  onClick?(): void;
  action?: ReactNode;
  children?: ReactNode;
}

export function PersonRow({ person, typed = '', hasSchool = false, hasCloseSign = false, ...row }: PersonRowProps) {
  const { Title, SchoolName, BatchName, BadgeURL, IMAGEBINARY, IsClose } = person;
  const name = fullName(person);
  const years = (
    <>
      {Title && BatchName && '· '}
      {/* If there is a badge, the school's name is only for screen readers. */}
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
