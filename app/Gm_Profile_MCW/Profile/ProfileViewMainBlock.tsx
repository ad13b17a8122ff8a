import * as tables from '../../Gm_Profile_MCS/localTables';
import { useLocalRows } from '../../runtime/questions/queries';
import { useStoredList } from '../../runtime/questions/storedList';
import { Stack } from '../../ui/frames/Stack';
import { StatedList } from '../../ui/lists/StatedList';
import { ListToCome } from '../../ui/lists/ToCome';
import { EducationDetails } from '../records';
import { AcheivementsView } from './AcheivementsView';
import { ContactView } from './ContactView';
import { EducationView } from './EducationView';
import { EmploymentStatus } from './EmploymentStatus';
import { EmploymentView } from './EmploymentView';
import { newestFirst } from './newestFirst';
import { PersonalView } from './PersonalView';
import { ProfileViewCard } from './ProfileViewCard';

type EventsOf<Block extends (props: never) => unknown> = Parameters<Block>[0];

interface ProfileViewMainBlockProps {
  ProfilePicEditEvent(): void;
  CloseNetworkNavigEvent(): void;
  MyGroupNavigEvent(): void;
  MissingPartEvent(form: string): void;
  PersonalEditEvent(): void;
  EducationEditEvent: EventsOf<typeof EducationView>['EducationEditEvent'];
  EducationAddEvent(): void;
  EmploymentStatusEvent(): void;
  EmploymentEditEvent: EventsOf<typeof EmploymentView>['EmploymentEditEvent'];
  ContactEditEvent(): void;
  AddAcheivemntsEvent(): void;
  EditAchievments: EventsOf<typeof AcheivementsView>['EditCertfsonClick'];
  DeleteEvent(): void;
}

/** Converts a row of a local table back to a profile record. */
const itemOf = <Row extends { Id: number }>({ Id: ID, ...others }: Row) => ({ ID, ...others });

/** The member's own profile, as stored on the phone. */
export function ProfileViewMainBlock(events: ProfileViewMainBlockProps) {
  const details = useStoredList(tables.LocalProfilePersonalDetails);
  const schools = useLocalRows(tables.LocalProfileSchoolDetails) ?? [];
  const courses = useLocalRows(tables.LocalProfileHigherEduDetails) ?? [];
  const status = useLocalRows(tables.LocalProfileEmploymentStatus)?.[0];
  const jobs = useLocalRows(tables.LocalProfileEmploymentDetails) ?? [];
  const address = useLocalRows(tables.LocalProfileContactDetails)?.[0];
  const awards = useLocalRows(tables.LocalProfileAwards, { orderBy: 'RecivedDate', isDescending: true }) ?? [];
  const certificates = useLocalRows(tables.LocalProfileCertificate, { orderBy: 'RecivedDate', isDescending: true }) ?? [];

  const education = [
    ...newestFirst(schools, ({ BatchName }) => BatchName).map((row) => ({ ...EducationDetails.make(), School: itemOf(row) })),
    ...newestFirst(courses).map((row) => ({ ...EducationDetails.make(), isHighSchool: true, HigherEducation: itemOf(row) })),
  ];

  return (
    <Stack>
      <ProfileViewCard
        OnProfilePicEditEvent={events.ProfilePicEditEvent}
        CloseNetworkNaviEvent={events.CloseNetworkNavigEvent}
        MyGroupNaviEvent={events.MyGroupNavigEvent}
        MissingPartEvent={events.MissingPartEvent}
      />
      <StatedList list={details} empty="There's no profile yet." skeleton={<ListToCome isBare />}>
        {([own]) => (
          <>
            <PersonalView PersonalInformationResult={own!} PersonalInfoEditEvent={events.PersonalEditEvent} />
            <EducationView EducationInfoResult={education} EducationEditEvent={events.EducationEditEvent} EducationAddEvent={events.EducationAddEvent} />
            <EmploymentStatus EmploymentStatus={status} EmploymentStatusEditEvent={events.EmploymentStatusEvent} />
            <EmploymentView EmploymentResult={newestFirst(jobs).map(itemOf)} EmploymentEditEvent={events.EmploymentEditEvent} />
            <ContactView ContactInformationResult={address} ContactEditEvent={events.ContactEditEvent} />
            <AcheivementsView
              AwardsResult={awards}
              CertsResult={certificates}
              AddAcheivementsOnclick={events.AddAcheivemntsEvent}
              EditCertfsonClick={events.EditAchievments}
              DeleteEvent={events.DeleteEvent}
            />
          </>
        )}
      </StatedList>
    </Stack>
  );
}
