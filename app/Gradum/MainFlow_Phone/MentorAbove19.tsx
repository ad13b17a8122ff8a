import { MentorsAbove19 } from '../../Gm_Mentoring_MCW/Mentoring/MentorsAbove19';
import { MentoringLayout } from '../Common/MentoringLayout';
import { openMember } from '../openMember';
import { openMentorChat } from '../openMentorChat';

export function MentorAbove19({ VarActivetabs }: { VarActivetabs: number }) {
  return (
    <MentoringLayout>
      <MentorsAbove19 VarActiveTab={VarActivetabs} OpenMentorChatEvent={openMentorChat} MemberEvent={openMember('click_mentorprofile_event')} />
    </MentoringLayout>
  );
}
