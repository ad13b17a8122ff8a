import { useState } from 'react';
import type { UserHigherEduDetailItem, UserSchoolDetailItem } from '../../Gm_Profile_IS/profile';
import {
  LocalBatchList,
  LocalClassList,
  LocalEndYear,
  LocalProfileHigherEduDetails,
  LocalProfileSchoolDetails,
  LocalQualifyList,
  LocalSchools,
  LocalStartYear,
  LocalUnivList,
} from '../../Gm_Profile_MCS/localTables';
import { UpdateHighSchoolInfo, UpdateSchoolInfo } from '../../Gm_Profile_MCS/profile';
import { SelectGradum } from '../../NativeSelect/SelectGradum';
import { useStoredList } from '../../runtime/questions/storedList';
import type { Value } from '../../runtime/records/record';
import { TextField } from '../../ui/forms/Field';
import { Form } from '../../ui/forms/Form';
import { MissingLists } from '../../ui/forms/MissingLists';
import { optionsOf } from '../../ui/forms/options';
import { SearchedSelect } from '../../ui/forms/SearchedSelect';
import { useForm } from '../../ui/forms/useForm';
import { type Segment, Segments } from '../../ui/frames/Segments';
import { yearsFault } from './yearsFault';

type School = Value<typeof UserSchoolDetailItem>;
type Course = Value<typeof UserHigherEduDetailItem>;

interface EducationEditProps {
  /** The school to edit; an id of 0 if the entry is a course, or a new one. */
  SchoolInformationResult: School;
  /** The course to edit; an id of 0 if the entry is a school, or a new one. */
  HighEduInformationResult: Course;
  SchoolEditSubmitEvent(IsAdd: boolean): Promise<void>;
  HighSchoolSubmitEvent(IsAdd: boolean): Promise<void>;
}

const kinds: Segment<'course' | 'school'>[] = [
  { name: 'course', label: 'University' },
  { name: 'school', label: 'School' },
];

/** For a new entry, the member first chooses between school and university. */
export function EducationEdit({ SchoolInformationResult, HighEduInformationResult, SchoolEditSubmitEvent, HighSchoolSubmitEvent }: EducationEditProps) {
  const [kind, setKind] = useState(SchoolInformationResult.ID ? 'school' : 'course');
  const isNew = !SchoolInformationResult.ID && !HighEduInformationResult.ID;
  const form =
    kind === 'school' ? (
      <SchoolForm school={SchoolInformationResult} onSaved={() => SchoolEditSubmitEvent(isNew)} />
    ) : (
      <CourseForm course={HighEduInformationResult} onSaved={() => HighSchoolSubmitEvent(isNew)} />
    );
  if (!isNew) return form;
  return (
    <Segments label="Education" segments={kinds} chosen={kind} onChoose={setKind}>
      {form}
    </Segments>
  );
}

/** The school and leaving year decide which networks a member belongs to, so only the office can change them later. */
function SchoolForm({ school, onSaved }: { school: School; onSaved(): Promise<void> }) {
  const schools = useStoredList(LocalSchools, { orderBy: 'Index' });
  const batches = useStoredList(LocalBatchList, { orderBy: 'Index' });
  const classes = useStoredList(LocalClassList, { orderBy: 'Index' });
  const { ID } = school;
  // The member may have opened it while an earlier change was still being sent.
  const stored = useStoredList(LocalProfileSchoolDetails, { where: { Id: ID } });
  const { SchoolID, BatchID, ClassID, SchoolName, BatchName } = stored.is === 'ready' ? stored.rows[0]! : school;
  const form = useForm({
    draft: `school ${ID}`,
    values: { SchoolID, BatchID, ClassID },
    check: (chosen) => ({
      SchoolID: chosen.SchoolID ? '' : 'Choose your school.',
      BatchID: chosen.BatchID ? '' : 'Choose the year you left school.',
    }),
    send: (_, { changed, deed }) => UpdateSchoolInfo({ ID, ...changed }, deed),
    sent: onSaved,
  });
  return (
    <Form form={form} submit="Save">
      <MissingLists lists={[schools, batches, classes]} />
      {ID ? (
        <p>
          {SchoolName}, {BatchName}
        </p>
      ) : (
        <>
          <p>Your school and year decide who is in your networks, so only our office can change them later.</p>
          <SelectGradum label="School" Options={optionsOf(schools, ({ SchoolName }) => SchoolName)} {...form.choice('SchoolID')} />
          <SelectGradum label="Year you left school" Options={optionsOf(batches, ({ BatchName }) => BatchName)} {...form.choice('BatchID')} />
        </>
      )}
      <SelectGradum label="Class (optional)" Options={optionsOf(classes, ({ ClassName }) => ClassName)} {...form.choice('ClassID')} />
    </Form>
  );
}

function CourseForm({ course, onSaved }: { course: Course; onSaved(): Promise<void> }) {
  const universities = useStoredList(LocalUnivList, { orderBy: 'Index' });
  const qualifications = useStoredList(LocalQualifyList, { orderBy: 'Index' });
  const startYears = useStoredList(LocalStartYear, { orderBy: 'Index' });
  const endYears = useStoredList(LocalEndYear, { orderBy: 'Index' });
  const { ID } = course;
  const stored = useStoredList(LocalProfileHigherEduDetails, { where: { Id: ID } });
  const { UnivID, QlifyiID, StrtYrID, EndYrID, Specialization } = stored.is === 'ready' ? stored.rows[0]! : course;
  const form = useForm({
    draft: `course ${ID}`,
    values: { UnivID, QlifyiID, StrtYrID, EndYrID, Specialization },
    check: (chosen) => ({
      UnivID: chosen.UnivID ? '' : 'Choose your university.',
      QlifyiID: chosen.QlifyiID ? '' : 'Choose your qualification.',
      ...yearsFault(chosen, startYears, endYears),
    }),
    send: (_, { changed, deed }) => UpdateHighSchoolInfo({ ID, ...changed }, deed),
    sent: onSaved,
  });
  return (
    <Form form={form} submit="Save">
      <MissingLists lists={[universities]} />
      <SearchedSelect label="University" thing="university" Options={optionsOf(universities, ({ University }) => University)} {...form.choice('UnivID')} />
      <SelectGradum label="Qualification" Options={optionsOf(qualifications, ({ Qualification }) => Qualification)} {...form.choice('QlifyiID')} />
      <SelectGradum label="Start year" Options={optionsOf(startYears, ({ Year }) => Year)} {...form.choice('StrtYrID')} />
      <SelectGradum label="End year (optional)" none="I still study here" Options={optionsOf(endYears, ({ Year }) => Year)} {...form.choice('EndYrID')} />
      <TextField label="Subject (optional)" {...form.field('Specialization')} />
    </Form>
  );
}
