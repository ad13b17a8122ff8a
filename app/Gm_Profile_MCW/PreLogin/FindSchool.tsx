import type { LocalSchools } from '../../Gm_Profile_MCS/localTables';
import type { RowOf } from '../../runtime/database/localTable';
import { filtered, type ListState } from '../../runtime/questions/listState';
import { useVisitState } from '../../runtime/screens/visitState';
import { occursIn } from '../../runtime/texts/search';
import { StripToCome } from '../../ui/frames/Strip';
import { TextToCome } from '../../ui/lists/ToCome';
import styles from './FindSchool.module.css';
import { FindSchoolRowItem } from './FindSchoolRowItem';
import { SearchedStrip } from './SearchedStrip';

interface FindSchoolProps {
  schoollist: ListState<RowOf<typeof LocalSchools>>;
  SchoolClickEvent(SchoolID: number, SchoolName: string): void;
}

export function FindSchool({ schoollist, SchoolClickEvent }: FindSchoolProps) {
  const [typed, setTyped] = useVisitState('schools search', '');
  return (
    <SearchedStrip
      title="Our schools"
      searchLabel="Search schools"
      typed={typed}
      onType={setTyped}
      list={filtered(schoollist, ({ SchoolName, ShortName }) => occursIn(typed, SchoolName, ShortName))}
      skeleton={<SchoolsToCome />}
    >
      {(schools) =>
        schools.map(({ Id, BadgeURL, SchoolName }) => (
          <li key={Id}>
            <button type="button" className={styles.school} onClick={() => SchoolClickEvent(Id, SchoolName)}>
              <FindSchoolRowItem schoolbadge={BadgeURL} SchoolName={SchoolName} />
              <span className={styles.name}>{SchoolName}</span>
            </button>
          </li>
        ))
      }
    </SearchedStrip>
  );
}

function SchoolsToCome() {
  return (
    <StripToCome>
      {[1, 2, 3, 4].map((school) => (
        <li key={school} className={styles.school}>
          <FindSchoolRowItem schoolbadge="" SchoolName="" />
          <span className={styles.name}>
            <TextToCome />
          </span>
        </li>
      ))}
    </StripToCome>
  );
}
