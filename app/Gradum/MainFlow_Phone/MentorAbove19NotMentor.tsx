import { GraduationCap } from 'lucide-react';
import { AllMentors } from '../../Gm_Mentoring_MCW/Mentoring/AllMentors';
import { Card } from '../../ui/Card';
import { LinkRow } from '../../ui/LinkRow';
import { Stack } from '../../ui/Stack';
import { TabLayout } from '../Common/TabLayout';
import { tracked } from '../FireBaseEventLog';
import { openMember } from '../openMember';
import { openMentorChat } from '../openMentorChat';
import { wayTo } from '../screens';

export const MentorAbove19NotMentor = () => (
  <TabLayout ActiveItem={6} Title="Mentoring">
    <Stack>
      <Card isPadded={false}>
        <ul>
          <LinkRow
            Icon={GraduationCap}
            title="Become a mentor"
            detail="Share what you know with those who come after you."
            onClick={wayTo('MentorshipLanding')}
          />
        </ul>
      </Card>
      <AllMentors OpenMentorChatEvent={openMentorChat} MemberEvent={tracked('click_mentorprofile_event', openMember)} />
    </Stack>
  </TabLayout>
);
