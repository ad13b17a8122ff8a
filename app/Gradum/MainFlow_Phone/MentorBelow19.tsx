import { MentorsBelow19 } from '../../Gm_Mentoring_MCW/Mentoring/MentorsBelow19';
import { MentoringLayout } from '../Common/MentoringLayout';
import { openMember } from '../openMember';
import { openMentorChat } from '../openMentorChat';

export function MentorBelow19({ VarActivetabs }: { VarActivetabs: number }) {
  return (
    <MentoringLayout>
      <MentorsBelow19 VarActiveTab={VarActivetabs} OpenMentorChatEvent={openMentorChat} MemberEvent={openMember('click_mentorprofile_event')} />
    </MentoringLayout>
  );
}
