import { UsersRound } from 'lucide-react';
import { LocalSchools } from '../../Gm_Profile_MCS/localTables';
import { schoolWith } from '../../Gm_Profile_MCS/preLogin';
import { not } from '../../runtime/database/localTable';
import { useAnswer } from '../../runtime/questions/answer';
import { listIn } from '../../runtime/questions/listState';
import { useStoredList } from '../../runtime/questions/storedList';
import { StatedList } from '../../ui/lists/StatedList';
import { ListToCome } from '../../ui/lists/ToCome';
import { FindSchoolRowItem } from './FindSchoolRowItem';
import { SchoolContacts } from './SchoolContacts';
import styles from './SchoolDetailsMainBlock.module.css';
import { SchoolMembers } from './SchoolMembers';
import { SchoolStory } from './SchoolStory';

interface SchoolDetailsMainBlockProps {
  SchoolID: number;
  SchoolName: string;
  /** A guest wants to meet one of the school's members. */
  ShowAlertEvent(IsShow: boolean): void;
}

export function SchoolDetailsMainBlock({ SchoolID, SchoolName, ShowAlertEvent }: SchoolDetailsMainBlockProps) {
  const stored = useStoredList(LocalSchools, { where: { Id: SchoolID, SchoolName: not('Select') } });
  const school = stored.is === 'ready' ? stored.rows[0] : undefined;
  const name = school?.SchoolName ?? SchoolName;
  const details = listIn(useAnswer(schoolWith(SchoolID)), ({ Table, Table1, Table2 }) =>
    Table.slice(0, 1).map((facts) => ({ facts, memberCount: Table1[0]?.Column1 ?? 0, members: Table2 })),
  );

  return (
    <div className={styles.page}>
      {name && (
        <div className={styles.head}>
          <FindSchoolRowItem schoolbadge={school?.BadgeURL ?? ''} SchoolName={name} />
          <div>
            <h2>{name}</h2>
            <p className={styles.members}>
              <UsersRound size={20} aria-hidden="true" />
              {details.is === 'ready' && `${details.rows[0]?.memberCount} Members`}
            </p>
          </div>
        </div>
      )}
      <StatedList list={details} empty="We don't know this school. Go back and choose another one." skeleton={<ListToCome length={3} isBare />}>
        {([known]) =>
          known && (
            <>
              <SchoolStory SchoolDescription={known.facts.SchoolDescription} />
              <SchoolContacts {...known.facts} />
              <SchoolMembers SchoolMemberData={known.members} PeopleConnectEvent={() => ShowAlertEvent(true)} />
            </>
          )
        }
      </StatedList>
    </div>
  );
}
