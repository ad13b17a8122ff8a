import type { ReactNode } from 'react';
import type { Mentorship } from '../../Gm_Mentoring_MCS/mentoring';
import { subjectsIn } from '../../Gm_Mentoring_MCS/subjects';
import { fullName } from '../../Gm_Networking_MCS/people';
import { inOneLine } from '../../runtime/texts/format';
import { OneLine } from '../../ui/frames/OneLine';
import { ListRow } from '../../ui/lists/ListRow';
import { Matched } from '../../ui/lists/Matched';
import { Portrait } from '../../ui/pictures/Picture';
import styles from './MentorRow.module.css';

interface MentorRowProps {
  person: Mentorship;
  /** The search text; matching letters are highlighted. */
  typed: string;
  /** A note on the state of the mentorship, after the school. It is never cut off. */
  note?: string;
  onClick(): void;
  action?: ReactNode;
  children?: ReactNode;
}

/** A mentor with their subjects, or a mentee with the subjects they ask about. */
export function MentorRow({ person, typed, note, children, ...row }: MentorRowProps) {
  const { Title, SCHOOLNAME, EXPERTISE, IMAGEURL, BadgeURL } = person;
  const name = fullName(person);
  return (
    <ListRow
      {...row}
      picture={<Portrait picture={IMAGEURL} name={name} badge={BadgeURL} size={52} />}
      title={
        <OneLine isName>
          <Matched text={name} typed={typed} />
        </OneLine>
      }
      detail={note ? inOneLine(SCHOOLNAME, note) : <OneLine>{inOneLine(Title, SCHOOLNAME)}</OneLine>}
    >
      <ul className={styles.subjects} aria-label="Subjects">
        {subjectsIn(EXPERTISE).map((subject) => (
          <li key={subject}>{subject}</li>
        ))}
      </ul>
      {children}
    </ListRow>
  );
}
