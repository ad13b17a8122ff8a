/*
 * Lists a member's jobs under a career heading, with the working status and the years of work
 * beside the title. Both parts are optional, and the section disappears if neither has anything to
 * show.
 */
import { BriefcaseBusiness } from 'lucide-react';
import type { EmpStatusListItem } from '../../Gm_Profile_IS/masters';
import type { UserEmploymentDetailItem } from '../../Gm_Profile_IS/profile';
import type { Value } from '../../runtime/records/record';
import { inOneLine, shown, yearsText } from '../../runtime/texts/format';
import { LifeEntry } from '../../ui/profiles/LifeEntry';
import { FewAtFirst, LifeSection } from '../../ui/profiles/LifeSection';

interface ProfessionalCareerProps {
  ProfessionDetails: Value<typeof UserEmploymentDetailItem>[];
  EmploymentStatus?: Value<typeof EmpStatusListItem>;
}

export function ProfessionalCareer({ ProfessionDetails, EmploymentStatus }: ProfessionalCareerProps) {
  const { WorkingStatus = '', TotalYears = 0 } = EmploymentStatus ?? {};
  // A total of 1 gives "1 year" and 3 gives "3 years"; 0 or a missing total adds no years at all.
  const status = inOneLine(WorkingStatus, TotalYears ? `${TotalYears} ${TotalYears === 1 ? 'year' : 'years'}` : '');
  if (!ProfessionDetails.length && !status) return null;
  return (
    <LifeSection title="Career" aside={status}>
      <FewAtFirst name="Career" more="View more" rows={ProfessionDetails}>
        {(job) => {
          // Without a job title the employer becomes the title, and the detail then leaves the
          // employer out so that it isn't shown twice.
          const title = shown(job.JobTitle);
          return <LifeEntry key={job.ID} Icon={BriefcaseBusiness} title={title || job.EmpName} detail={inOneLine(title && job.EmpName, yearsText(job))} />;
        }}
      </FewAtFirst>
    </LifeSection>
  );
}
