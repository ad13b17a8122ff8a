import { ProfileViewMainBlock } from '../../Gm_Profile_MCW/Profile/ProfileViewMainBlock';
import { Layout } from '../Common/Layout';
import { tracked } from '../FireBaseEventLog';
import { openScreen, wayTo } from '../screens';
import { TriggerOfflineDataSync } from '../sync';

type Entry = Omit<Parameters<typeof openScreen<'ProfileEdit'>>[1], 'In1'>;

/** Opens the form of a section, to edit an entry or add a new one. */
const edit = (In1: string, entry: Entry = {}) => openScreen('ProfileEdit', { In1, ...entry });

export const ProfileView = () => (
  <Layout Title="My profile">
    <ProfileViewMainBlock
      ProfilePicEditEvent={tracked('click_profilepicEdit_event', () => edit('5'))}
      CloseNetworkNavigEvent={tracked('click_network_event', wayTo('NetworkType', { varActiveTab: 1 }))}
      MyGroupNavigEvent={tracked('click_mygroup_event', wayTo('Groups', { VarActivetabs: 1 }))}
      MissingPartEvent={edit}
      PersonalEditEvent={tracked('click_profiledetailsEdit_event', () => edit('1'))}
      EducationEditEvent={tracked('click_educationEdit_event', ({ isHighSchool, School, HigherEducation }) =>
        edit('2', isHighSchool ? { HighSchoolInfo: HigherEducation } : { SchoolInfo: School }),
      )}
      EducationAddEvent={tracked('click_AddEducation_event', () => edit('2'))}
      EmploymentStatusEvent={tracked('click_employmentStatusEdit_event', () => edit('6'))}
      EmploymentEditEvent={tracked('click_employmentEdit_event', (EmploymentInfo) => edit('3', EmploymentInfo && { EmploymentInfo }))}
      ContactEditEvent={tracked('click_contactEdit_event', () => edit('4'))}
      AddAcheivemntsEvent={tracked('click_AddAcheivement_event', () => edit('7'))}
      EditAchievments={tracked('click_certificationEdit_event', (CertificateInfo) => edit('7', { CertificateInfo }))}
      DeleteEvent={() => TriggerOfflineDataSync('Profile')}
    />
  </Layout>
);
