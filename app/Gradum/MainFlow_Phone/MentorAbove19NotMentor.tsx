import { GraduationCap } from 'lucide-react';
import { useEffect } from 'react';
import { mentorStatus } from '../../Gm_Mentoring_MCS/mentoring';
import { AllMentors } from '../../Gm_Mentoring_MCW/Mentoring/AllMentors';
import { useAnswer } from '../../runtime/questions/answer';
import { Card } from '../../ui/frames/Card';
import { Stack } from '../../ui/frames/Stack';
import { LinkRow } from '../../ui/lists/LinkRow';
import { TabLayout } from '../Common/TabLayout';
import { openMember } from '../openMember';
import { openMentorChat } from '../openMentorChat';
import { replaceScreen, wayTo } from '../screens';

export function MentorAbove19NotMentor() {
  const status = useAnswer(mentorStatus);
  // The stored status may be out of date: the office may have approved the application since.
  const isMentor = status.is === 'ready' && status.answer.ISMENTOR;
  useEffect(() => {
    if (isMentor) void replaceScreen('MentorAbove19', { VarActivetabs: 1 });
  }, [isMentor]);
  const isPending = status.is === 'ready' && status.answer.ISPENDING;
  return (
    <TabLayout Title="Mentoring">
      <Stack>
        <Card isPadded={false}>
          <ul>
            <LinkRow
              Icon={GraduationCap}
              title="Become a mentor"
              detail={isPending ? 'We have your application' : 'Share what you know with those who come after you'}
              onClick={wayTo('MentorshipLanding')}
            />
          </ul>
        </Card>
        <AllMentors OpenMentorChatEvent={openMentorChat} MemberEvent={openMember} />
      </Stack>
    </TabLayout>
  );
}
