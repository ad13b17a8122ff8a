import { type ReactNode, useState } from 'react';
import { profileOf } from '../../Gm_Networking_MCS/members';
import type { Person } from '../../Gm_Networking_MCS/people';
import { useList } from '../../runtime/questions/list';
import { Card } from '../../ui/frames/Card';
import { Stack } from '../../ui/frames/Stack';
import { StatedList } from '../../ui/lists/StatedList';
import { ListToCome } from '../../ui/lists/ToCome';
import { ProfileHeader } from '../../ui/profiles/ProfileHeader';
import { About } from './About';
import { AchievementView } from './AchievementView';
import { ContactView } from './ContactView';
import { Education } from './Education';
import { PopupNetworkOption } from './PopupNetworkOption';
import { ProfessionalCareer } from './ProfessionalCareer';
import { ProfileView } from './ProfileView';

interface MemberProfileMainBlockProps {
  /** The member's id. */
  Response: number;
  OpenChatMessageEvent(member: Person): Promise<void>;
  UserBlockSuccessEvent(): void;
  /** More about the member, such as their posts. Left out if the profile can't be shown. */
  children: ReactNode;
}

/** What another member shows of their profile. Hidden and missing parts are left out. */
export function MemberProfileMainBlock({ Response, OpenChatMessageEvent, UserBlockSuccessEvent, children }: MemberProfileMainBlockProps) {
  const [chosen, choose] = useState<Person>();
  const profile = useList(profileOf(Response));
  return (
    <>
      <StatedList list={profile} empty="We can't show you this profile." skeleton={<ProfileToCome />}>
        {([member]) => {
          const { UserPersonalDetails, UserSchoolDetails, UserHigherEduDetails, UserEmploymentDetails, UserEmploymentStatus, UserAddress } = member!.Details;
          return (
            <Stack>
              <ProfileView ProfileDetails={member!} OpenChatMessageEvent={OpenChatMessageEvent} ShowPopupEvent={choose} />
              <About AboutDetails={UserPersonalDetails[0]!} />
              <Card isPadded={false}>
                <Education SchoolDetails={UserSchoolDetails} EducationDetails={UserHigherEduDetails} />
                <ProfessionalCareer ProfessionDetails={UserEmploymentDetails} EmploymentStatus={UserEmploymentStatus[0]} />
                <ContactView ContactInformationResult={UserAddress[0]} />
              </Card>
              <AchievementView AwardsResult={member!.Details.UserAwards} CertsResult={member!.Details.UserCertificates} />
            </Stack>
          );
        }}
      </StatedList>
      {profile.is !== 'failed' && profile.is !== 'empty' && children}
      {chosen && (
        <PopupNetworkOption
          person={chosen}
          OpenChatEvent={OpenChatMessageEvent}
          UserBlockSuccessEvent={UserBlockSuccessEvent}
          ClosePopup={() => choose(undefined)}
        />
      )}
    </>
  );
}

const figures = ['connections', 'groups'].map((label) => ({ label, count: undefined }));

const ProfileToCome = () => (
  <Stack>
    <ProfileHeader picture="" name="" lines={[]} figures={figures} />
    <ListToCome length={3} />
  </Stack>
);
