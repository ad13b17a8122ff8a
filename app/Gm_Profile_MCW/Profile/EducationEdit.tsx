import type { UserHigherEduDetailItem, UserSchoolDetailItem } from '../../Gm_Profile_IS/profile';
import { LocalClassList, LocalEndYear, LocalQualifyList, LocalStartYear, LocalUnivList } from '../../Gm_Profile_MCS/localTables';
import { UpdateHighSchoolInfo, UpdateSchoolInfo } from '../../Gm_Profile_MCS/profile';
import { SelectGradum } from '../../NativeSelect/SelectGradum';
import { useStoredList } from '../../runtime/questions/storedList';
import type { Value } from '../../runtime/records/record';
import { TextField } from '../../ui/Field';
import { Form } from '../../ui/Form';
import { MissingLists } from '../../ui/MissingLists';
import { optionsOf } from '../../ui/options';
import { SearchedSelect } from '../../ui/SearchedSelect';
import { useForm } from '../../ui/useForm';
import { yearsFault } from './entries';

type School = Value<typeof UserSchoolDetailItem>;
type Course = Value<typeof UserHigherEduDetailItem>;

interface EducationEditProps {
  /** The entry to change, with an id of 0 where it is none of this kind. */
  SchoolInformationResult: School;
  HighEduInformationResult: Course;
  SchoolEditSubmitEvent(): Promise<void>;
  HighSchoolSubmitEvent(IsAdd: boolean): Promise<void>;
}

export function EducationEdit({ SchoolInformationResult, HighEduInformationResult, SchoolEditSubmitEvent, HighSchoolSubmitEvent }: EducationEditProps) {
  return SchoolInformationResult.ID ? (
    <SchoolForm school={SchoolInformationResult} onSaved={SchoolEditSubmitEvent} />
  ) : (
    <CourseForm course={HighEduInformationResult} onSaved={() => HighSchoolSubmitEvent(!HighEduInformationResult.ID)} />
  );
}

/** The school and the year of leaving it place a member in the networks, and stay. */
function SchoolForm({ school, onSaved }: { school: School; onSaved(): Promise<void> }) {
  const classes = useStoredList(LocalClassList, { orderBy: 'Index' });
  const form = useForm({
    values: { ClassID: school.ClassID },
    send: (chosen) => UpdateSchoolInfo({ ...school, ...chosen }),
    sent: onSaved,
  });
  return (
    <Form form={form} submit="Save">
      <p>
        {school.SchoolName}, {school.BatchName}
      </p>
      <MissingLists lists={[classes]} />
      <SelectGradum label="Class" Options={optionsOf(classes, ({ ClassName }) => ClassName)} {...form.choice('ClassID')} />
    </Form>
  );
}

function CourseForm({ course, onSaved }: { course: Course; onSaved(): Promise<void> }) {
  const universities = useStoredList(LocalUnivList, { orderBy: 'Index' });
  const qualifications = useStoredList(LocalQualifyList, { orderBy: 'Index' });
  const startYears = useStoredList(LocalStartYear, { orderBy: 'Index' });
  const endYears = useStoredList(LocalEndYear, { orderBy: 'Index' });
  const { ID, UnivID, QlifyiID, StrtYrID, EndYrID, Specialization } = course;
  const form = useForm({
    values: { UnivID, QlifyiID, StrtYrID, EndYrID, Specialization },
    check: (chosen) => ({
      UnivID: chosen.UnivID ? '' : 'Choose your university.',
      QlifyiID: chosen.QlifyiID ? '' : 'Choose your qualification.',
      ...yearsFault(chosen, startYears, endYears),
    }),
    send: (chosen) => UpdateHighSchoolInfo({ ID, ...chosen }),
    sent: onSaved,
  });
  return (
    <Form form={form} submit="Save">
      <MissingLists lists={[universities]} />
      <SearchedSelect label="University" thing="university" Options={optionsOf(universities, ({ University }) => University)} {...form.choice('UnivID')} />
      <SelectGradum label="Qualification" Options={optionsOf(qualifications, ({ Qualification }) => Qualification)} {...form.choice('QlifyiID')} />
      <SelectGradum label="Start year" Options={optionsOf(startYears, ({ Year }) => Year)} {...form.choice('StrtYrID')} />
      <SelectGradum label="End year" Options={optionsOf(endYears, ({ Year }) => Year)} {...form.choice('EndYrID')} />
      <TextField label="Subject (optional)" {...form.field('Specialization')} />
    </Form>
  );
}
