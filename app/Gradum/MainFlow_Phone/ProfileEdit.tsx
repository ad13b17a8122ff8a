import type { ReactNode } from 'react';
import { AcheivementsEdit } from '../../Gm_Profile_MCW/Profile/AcheivementsEdit';
import { AddProfilePic } from '../../Gm_Profile_MCW/Profile/AddProfilePic';
import { ContactEdit } from '../../Gm_Profile_MCW/Profile/ContactEdit';
import { EducationEdit } from '../../Gm_Profile_MCW/Profile/EducationEdit';
import { EmploymentEdit } from '../../Gm_Profile_MCW/Profile/EmploymentEdit';
import { EmploymentStatusEdit } from '../../Gm_Profile_MCW/Profile/EmploymentStatusEdit';
import { PersonalEdit } from '../../Gm_Profile_MCW/Profile/PersonalEdit';
import { showFeedback } from '../../runtime/screens/feedback';
import type { PropsOf } from '../../runtime/screens/screenTable';
import { useEndOnLeave } from '../../ui/forms/useEndOnLeave';
import { Layout } from '../Common/Layout';
import { FireBaseEventLog } from '../FireBaseEventLog';
import { leave, type Screens } from '../screens';
import { TriggerOfflineDataSync } from '../sync';

/** The form for one section of the member's own profile. */
export function ProfileEdit({ In1, SchoolInfo, HighSchoolInfo, EmploymentInfo, CertificateInfo }: PropsOf<Screens['ProfileEdit']>) {
  const untilLeft = useEndOnLeave();

  async function saved(EventName: string, message = ''): Promise<void> {
    const signal = untilLeft();
    TriggerOfflineDataSync('Profile');
    await FireBaseEventLog(EventName);
    if (!signal.aborted) await leave('ProfileEdit');
    if (message) showFeedback('success', message);
  }

  const sections: Record<string, [title: string, form: ReactNode]> = {
    1: ['Personal Information', <PersonalEdit PersonalInfoEvent={() => saved('click_personaldetailsSubmit_event', 'Updated Successfully')} />],
    2: [
      SchoolInfo.ID ? 'School' : HighSchoolInfo.ID ? 'Studies' : 'Education',
      <EducationEdit
        SchoolInformationResult={SchoolInfo}
        HighEduInformationResult={HighSchoolInfo}
        SchoolEditSubmitEvent={(IsAdd) => saved('click_educationsubmit_event', IsAdd ? 'Added Successfully' : 'Updated Successfully')}
        HighSchoolSubmitEvent={(IsAdd) => saved('click_highschoolSubmit_event', IsAdd ? 'Added Successfully' : 'Updated Successfully')}
      />,
    ],
    3: [
      EmploymentInfo.ID ? 'Job' : 'New job',
      <EmploymentEdit EmploymentResult={EmploymentInfo} EditSuccessEvent={() => saved('click_employmentSubmit_event')} />,
    ],
    4: ['Contact Information', <ContactEdit Submit={() => saved('click_contactedit_event', 'Successfully Updated')} />],
    5: [
      'Profile picture',
      <AddProfilePic UploadSuccessEvent={() => saved('click_profilepicUpload_event', 'Successfully Updated')} onCancel={() => leave('ProfileEdit')} />,
    ],
    6: ['Employment status', <EmploymentStatusEdit UpdateSuccessEvent={() => saved('click_employmentSubmit_event', 'Updated Successfully')} />],
    7: ['Achievement', <AcheivementsEdit CertificateResult={CertificateInfo} NavigateBack={() => saved('click_acheivementSubmit_event')} />],
  };
  const [title, form] = (Object.hasOwn(sections, In1) && sections[In1]) || ['Edit profile', null];

  return <Layout Title={title}>{form}</Layout>;
}
