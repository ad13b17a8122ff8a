import { GraduationCap, Plus } from 'lucide-react';
import { LocalSchools } from '../../Gm_Profile_MCS/localTables';
import { useLocalRows } from '../../runtime/questions/queries';
import type { Value } from '../../runtime/records/record';
import { courseInWords, schoolYearsInWords } from '../../runtime/texts/format';
import { IconButton } from '../../ui/buttons/IconButton';
import { Card } from '../../ui/frames/Card';
import { LifeEntry } from '../../ui/profiles/LifeEntry';
import { FewAtFirst, LifeSection } from '../../ui/profiles/LifeSection';
import type { EducationDetails } from '../records';
import { NothingYet } from './NothingYet';

type Entry = Value<typeof EducationDetails>;

interface EducationViewProps {
  EducationInfoResult: Entry[];
  EducationEditEvent(entry: Entry): void;
  EducationAddEvent(): void;
}

export function EducationView({ EducationInfoResult, EducationEditEvent, EducationAddEvent }: EducationViewProps) {
  const schools = useLocalRows(LocalSchools) ?? [];

  function textsOf({ isHighSchool, School, HigherEducation }: Entry) {
    if (isHighSchool) return { title: HigherEducation.UniversityName, detail: courseInWords(HigherEducation) };
    return {
      title: School.SchoolName,
      detail: schoolYearsInWords(School),
      badge: schools.find(({ Id }) => Id === School.SchoolID)?.BadgeURL,
    };
  }

  return (
    <Card isPadded={false}>
      <LifeSection title="Education" aside={<IconButton Icon={Plus} label="Add education" look="rose" onClick={EducationAddEvent} />}>
        {EducationInfoResult.length === 0 && <NothingYet />}
        <FewAtFirst name="Education" rows={EducationInfoResult}>
          {(entry) => {
            const { title, detail, badge } = textsOf(entry);
            return (
              <LifeEntry
                key={`${entry.School.ID} ${entry.HigherEducation.ID}`}
                Icon={GraduationCap}
                badge={badge}
                title={title}
                detail={detail}
                onClick={() => EducationEditEvent(entry)}
              />
            );
          }}
        </FewAtFirst>
      </LifeSection>
    </Card>
  );
}
