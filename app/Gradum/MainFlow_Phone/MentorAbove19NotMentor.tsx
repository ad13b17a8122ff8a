import { GraduationCap } from 'lucide-react';
import { AllMentors } from '../../Gm_Mentoring_MCW/Mentoring/AllMentors';
import { refreshShown } from '../../runtime/questions/refreshShown';
import { Card } from '../../ui/Card';
import { LinkRow } from '../../ui/LinkRow';
import { Stack } from '../../ui/Stack';
import { TabLayout } from '../Common/TabLayout';
import { openMember } from '../openMember';
import { openMentorChat } from '../openMentorChat';
import { openScreen } from '../screens';

export function MentorAbove19NotMentor() {
  return (
    <TabLayout ActiveItem={6} Title="Mentoring" OnPullToRefresh={refreshShown}>
      <Stack>
        <Card isPadded={false}>
          <ul>
            <LinkRow
              Icon={GraduationCap}
              title="Become a mentor"
              detail="Share what you know with those who come after you."
              onClick={() => openScreen('MentorshipLanding')}
            />
          </ul>
        </Card>
        <AllMentors OpenMentorChatEvent={openMentorChat} MemberEvent={openMember('click_mentorprofile_event')} />
      </Stack>
    </TabLayout>
  );
}
