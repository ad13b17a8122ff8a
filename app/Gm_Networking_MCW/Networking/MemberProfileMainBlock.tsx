import { GetMemberProfile } from '../../Gm_Networking_MCS/members';
import { MemberProfile } from '../../Gm_Networking_MCS/people';
import { usePagedList } from '../../runtime/questions/pagedList';
import { Card } from '../../ui/Card';
import { Stack } from '../../ui/Stack';
import { StatedList } from '../../ui/StatedList';
import { About } from './About';
import { AchievementView } from './AchievementView';
import { ContactView } from './ContactView';
import { Education } from './Education';
import { ProfessionalCareer } from './ProfessionalCareer';
import { ProfileView } from './ProfileView';

interface MemberProfileMainBlockProps {
  /** The member's id. */
  Response: number;
  OpenChatMessageEvent?(member: MemberProfile): Promise<void>;
}

/** What another member shows of the own profile. Whatever is hidden or missing is left out. */
export function MemberProfileMainBlock({ Response, OpenChatMessageEvent }: MemberProfileMainBlockProps) {
  // A list of one: so it stands on the phone, and shows at once what a tap makes of the connection.
  const profile = usePagedList({
    name: `member ${Response}`,
    row: MemberProfile,
    key: 'UserID',
    ask: async () => [await GetMemberProfile(Response)].filter((found) => found !== undefined),
    isOnePage: true,
  });
  return (
    <StatedList list={profile} empty="This profile cannot be shown.">
      {([member]) => {
        const { UserPersonalDetails, UserSchoolDetails, UserHigherEduDetails, UserEmploymentDetails, UserEmploymentStatus, UserAddress } = member!.Details;
        return (
          <Stack>
            <ProfileView ProfileDetails={member!} OpenChatMessageEvent={OpenChatMessageEvent} />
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
  );
}
