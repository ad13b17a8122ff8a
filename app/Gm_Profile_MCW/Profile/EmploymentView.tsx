import { BriefcaseBusiness, Plus } from 'lucide-react';
import type { UserEmploymentDetailItem } from '../../Gm_Profile_IS/profile';
import type { Value } from '../../runtime/records/record';
import { inOneLine, yearsText } from '../../runtime/texts/format';
import { IconButton } from '../../ui/buttons/IconButton';
import { Card } from '../../ui/frames/Card';
import { LifeEntry } from '../../ui/profiles/LifeEntry';
import { FewAtFirst, LifeSection } from '../../ui/profiles/LifeSection';
import { NothingYet } from './NothingYet';

type Job = Value<typeof UserEmploymentDetailItem>;

interface EmploymentViewProps {
  EmploymentResult: Job[];
  /** Called without a job to add a new one. */
  EmploymentEditEvent(job?: Job): void;
}

export function EmploymentView({ EmploymentResult, EmploymentEditEvent }: EmploymentViewProps) {
  return (
    <Card isPadded={false}>
      <LifeSection title="Employment history" aside={<IconButton Icon={Plus} label="Add a job" look="rose" onClick={() => EmploymentEditEvent()} />}>
        {EmploymentResult.length === 0 && <NothingYet />}
        <FewAtFirst name="Employment history" rows={EmploymentResult}>
          {(job) => (
            <LifeEntry
              key={job.ID}
              Icon={BriefcaseBusiness}
              title={job.JobTitle}
              detail={inOneLine(job.EmpName, yearsText(job))}
              onClick={() => EmploymentEditEvent(job)}
            />
          )}
        </FewAtFirst>
      </LifeSection>
    </Card>
  );
}
