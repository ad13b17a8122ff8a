import { useEffect } from 'react';
import { ProfileViewMainBlock } from '../../Gm_Profile_MCW/Profile/ProfileViewMainBlock';
import { reportScreen } from '../../platform/analytics';
import { refreshShown } from '../../runtime/questions/refreshShown';
import { copyAnew } from '../../runtime/questions/storedList';
import { Layout } from '../Common/Layout';
import { FireBaseEventLog } from '../FireBaseEventLog';
import { openScreen, returnTo, wayTo } from '../screens';

const back = () => returnTo('Home');

type Entry = Omit<Parameters<typeof openScreen<'ProfileEdit'>>[1], 'In1'>;

/** Opens the form of a section, for one of its entries or for a new one. */
async function edit(EventName: string, In1: string, entry: Entry = {}): Promise<void> {
  await FireBaseEventLog(EventName);
  await openScreen('ProfileEdit', { In1, ...entry });
}

const logged = (EventName: string, open: ReturnType<typeof wayTo>) => () => FireBaseEventLog(EventName).then(open);

export function ProfileView() {
  useEffect(() => void reportScreen('ProfileViewScreen'), []);
  return (
    <Layout BackEvent={back} Title="My profile" OnPullToRefresh={refreshShown}>
      <ProfileViewMainBlock
        ProfilePicEditEvent={() => edit('click_profilepicEdit_event', '5')}
        CloseNetworkNavigEvent={logged('click_network_event', wayTo('NetworkType', { varActiveTab: 1 }))}
        MyGroupNavigEvent={logged('click_mygroup_event', wayTo('Groups', { VarActivetabs: 1 }))}
        PersonalEditEvent={() => edit('click_profiledetailsEdit_event', '1')}
        EducationEditEvent={({ isHighSchool, School, HigherEducation }) =>
          edit('click_educationEdit_event', '2', isHighSchool ? { HighSchoolInfo: HigherEducation } : { SchoolInfo: School })
        }
        EducationAddEvent={() => edit('click_AddEducation_event', '2')}
        EmploymentStatusEvent={() => edit('click_employmentStatusEdit_event', '6')}
        EmploymentEditEvent={(EmploymentInfo) => edit('click_employmentEdit_event', '3', EmploymentInfo && { EmploymentInfo })}
        ContactEditEvent={() => edit('click_contactEdit_event', '4')}
        AddAcheivemntsEvent={() => edit('click_AddAcheivement_event', '7')}
        EditAchievments={() => edit('click_certificationEdit_event', '7')}
        DeleteEvent={() => copyAnew('Profile')}
      />
    </Layout>
  );
}
