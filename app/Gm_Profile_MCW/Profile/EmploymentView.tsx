import { BriefcaseBusiness, Plus } from 'lucide-react';
import type { UserEmploymentDetailItem } from '../../Gm_Profile_IS/profile';
import type { Value } from '../../runtime/records/record';
import { shown, yearsText } from '../../runtime/texts/format';
import { Card } from '../../ui/Card';
import { IconButton } from '../../ui/IconButton';
import { LifeEntry } from '../../ui/LifeEntry';
import { FewAtFirst, LifeSection } from '../../ui/LifeSection';
import { NothingYet } from './NothingYet';

type Job = Value<typeof UserEmploymentDetailItem>;

interface EmploymentViewProps {
  EmploymentResult: Job[];
  /** Without a job it is about a new one. */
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
              detail={shown(job.EmpName, yearsText(job))}
              onClick={() => EmploymentEditEvent(job)}
            />
          )}
        </FewAtFirst>
      </LifeSection>
    </Card>
  );
}
