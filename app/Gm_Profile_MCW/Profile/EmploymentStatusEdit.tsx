import { LocalEmpStatus, LocalProfileEmploymentStatus } from '../../Gm_Profile_MCS/localTables';
import { UpdateEmploymentStatus } from '../../Gm_Profile_MCS/profile';
import { SelectGradum } from '../../NativeSelect/SelectGradum';
import { useStoredList } from '../../runtime/questions/storedList';
import { TextField } from '../../ui/forms/Field';
import { Form } from '../../ui/forms/Form';
import { MissingLists } from '../../ui/forms/MissingLists';
import { optionsOf } from '../../ui/forms/options';
import { useForm } from '../../ui/forms/useForm';
import { StoredSection } from './StoredSection';

const maxYears = 80;

export function EmploymentStatusEdit({ UpdateSuccessEvent }: { UpdateSuccessEvent(): Promise<void> }) {
  return <StoredSection table={LocalProfileEmploymentStatus}>{(status) => <StatusForm status={status} onSaved={UpdateSuccessEvent} />}</StoredSection>;
}

function StatusForm({ status, onSaved }: { status: { EmpStatusID: number; TotalYears: number }; onSaved(): Promise<void> }) {
  const statuses = useStoredList(LocalEmpStatus, { orderBy: 'Index' });
  const form = useForm({
    draft: 'employment status',
    values: { EmpStatusID: status.EmpStatusID, TotalYears: String(status.TotalYears) },
    check: ({ EmpStatusID, TotalYears }) => ({
      EmpStatusID: EmpStatusID ? '' : 'Choose what fits you best.',
      TotalYears: /^\d{1,2}$/.test(TotalYears) && Number(TotalYears) <= maxYears ? '' : `Enter a whole number up to ${maxYears}.`,
    }),
    send: (_, { changed: { EmpStatusID, TotalYears }, deed }) =>
      UpdateEmploymentStatus({ EmpStatusID, TotalYears: TotalYears === undefined ? undefined : Number(TotalYears) }, deed),
    sent: onSaved,
  });
  return (
    <Form form={form} submit="Save">
      <MissingLists lists={[statuses]} />
      <SelectGradum label="Employment status" Options={optionsOf(statuses, ({ Status }) => Status)} {...form.choice('EmpStatusID')} />
      <TextField label="Years of experience" inputMode="numeric" {...form.field('TotalYears')} maxLength={2} />
    </Form>
  );
}
