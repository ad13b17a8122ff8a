import type { ReactNode } from 'react';
import { fullName, type Person } from '../../Gm_Networking_MCS/people';
import { ListRow } from '../../ui/ListRow';
import { Matched } from '../../ui/Matched';
import { Portrait } from '../../ui/Picture';

interface PersonRowProps {
  person: Person;
  /** What the member looks for; its letters stand out. */
  typed?: string;
  /** Names the school too, where members of several meet. */
  hasSchool?: boolean;
  onClick?(): void;
  action?: ReactNode;
  children?: ReactNode;
}

/** A member in a list. */
export function PersonRow({ person, typed = '', hasSchool = false, ...row }: PersonRowProps) {
  const { Title, SchoolName, BatchName, BadgeURL, IMAGEBINARY } = person;
  const name = fullName(person);
  const school = hasSchool ? `${SchoolName} ${BatchName}`.trim() : BatchName;
  return (
    <ListRow
      {...row}
      picture={<Portrait picture={IMAGEBINARY} name={name} badge={hasSchool ? BadgeURL : ''} />}
      title={<Matched text={name} typed={typed} />}
      detail={[Title, school].filter(Boolean).join(' · ')}
    />
  );
}
