import type { UserEmploymentDetailItem } from '../../Gm_Profile_IS/profile';
import {
  LocalEmployeeSector,
  LocalEmpStatus,
  LocalEmpTypeID,
  LocalEndYear,
  LocalProfileEmploymentDetails,
  LocalStartYear,
} from '../../Gm_Profile_MCS/localTables';
import { UpdateEmploymentInfo } from '../../Gm_Profile_MCS/profile';
import { SelectGradum } from '../../NativeSelect/SelectGradum';
import { useStoredList } from '../../runtime/questions/storedList';
import type { Value } from '../../runtime/records/record';
import { TextField } from '../../ui/forms/Field';
import { Form } from '../../ui/forms/Form';
import { MissingLists } from '../../ui/forms/MissingLists';
import { optionsOf } from '../../ui/forms/options';
import { useForm } from '../../ui/forms/useForm';
import { yearsFault } from './yearsFault';

interface EmploymentEditProps {
  /** The job to edit; an id of 0 for a new one. */
  EmploymentResult: Value<typeof UserEmploymentDetailItem>;
  EditSuccessEvent(): Promise<void>;
}

export function EmploymentEdit({ EmploymentResult, EditSuccessEvent }: EmploymentEditProps) {
  const types = useStoredList(LocalEmpTypeID, { orderBy: 'Index' });
  const statuses = useStoredList(LocalEmpStatus, { orderBy: 'Index' });
  const sectors = useStoredList(LocalEmployeeSector, { orderBy: 'Index' });
  const startYears = useStoredList(LocalStartYear, { orderBy: 'Index' });
  const endYears = useStoredList(LocalEndYear, { orderBy: 'Index' });
  const { ID } = EmploymentResult;
  // The member may have opened it while an earlier change was still being sent.
  const stored = useStoredList(LocalProfileEmploymentDetails, { where: { Id: ID } });
  const { JobTitle, EmpName, EmpTypeID, EmpStatusID, EmpSectorID, StrtYrID, EndYrID } = stored.is === 'ready' ? stored.rows[0]! : EmploymentResult;
  const form = useForm({
    draft: `job ${ID}`,
    values: { JobTitle, EmpName, EmpTypeID, EmpStatusID, EmpSectorID, StrtYrID, EndYrID },
    check: (typed) => ({
      JobTitle: typed.JobTitle.trim() ? '' : 'Enter your job title.',
      EmpName: typed.EmpName.trim() ? '' : 'Enter the name of your employer.',
      ...yearsFault(typed, startYears, endYears),
    }),
    send: (_, { changed, deed }) => UpdateEmploymentInfo({ ID, ...changed }, deed),
    sent: EditSuccessEvent,
  });
  return (
    <Form form={form} submit="Save">
      <TextField label="Job title" autoComplete="organization-title" {...form.field('JobTitle')} />
      <TextField label="Employer" autoComplete="organization" {...form.field('EmpName')} />
      <MissingLists lists={[types]} />
      <SelectGradum label="Employment type (optional)" Options={optionsOf(types, ({ EmpType }) => EmpType)} {...form.choice('EmpTypeID')} />
      <SelectGradum label="Employment status (optional)" Options={optionsOf(statuses, ({ Status }) => Status)} {...form.choice('EmpStatusID')} />
      <SelectGradum label="Sector (optional)" Options={optionsOf(sectors, ({ SectorName }) => SectorName)} {...form.choice('EmpSectorID')} />
      <SelectGradum label="Start year" Options={optionsOf(startYears, ({ Year }) => Year)} {...form.choice('StrtYrID')} />
      <SelectGradum label="End year (optional)" none="I still work here" Options={optionsOf(endYears, ({ Year }) => Year)} {...form.choice('EndYrID')} />
    </Form>
  );
}
