import { GraduationCap, School } from 'lucide-react';
import type { UserHigherEduDetailItem, UserSchoolDetailItem } from '../../Gm_Profile_IS/profile';
import { LocalSchools } from '../../Gm_Profile_MCS/localTables';
import { useLocalRows } from '../../runtime/questions/queries';
import type { Value } from '../../runtime/records/record';
import { courseInWords, schoolYearsInWords } from '../../runtime/texts/format';
import { LifeEntry } from '../../ui/profiles/LifeEntry';
import { FewAtFirst, LifeSection } from '../../ui/profiles/LifeSection';

interface EducationProps {
  SchoolDetails: Value<typeof UserSchoolDetailItem>[];
  EducationDetails: Value<typeof UserHigherEduDetailItem>[];
}

export function Education({ SchoolDetails, EducationDetails }: EducationProps) {
  const schools = useLocalRows(LocalSchools) ?? [];
  if (!SchoolDetails.length && !EducationDetails.length) return null;
  return (
    <LifeSection title="Education">
      <ul>
        {SchoolDetails.map((school) => (
          <LifeEntry
            key={school.ID}
            Icon={School}
            badge={schools.find(({ Id }) => Id === school.SchoolID)?.BadgeURL}
            title={school.SchoolName}
            detail={schoolYearsInWords(school)}
          />
        ))}
      </ul>
      <FewAtFirst name="Education" more="View more" rows={EducationDetails}>
        {(course) => <LifeEntry key={course.ID} Icon={GraduationCap} title={course.UniversityName} detail={courseInWords(course)} />}
      </FewAtFirst>
    </LifeSection>
  );
}
