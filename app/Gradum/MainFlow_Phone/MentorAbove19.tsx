import { MentorsAbove19 } from '../../Gm_Mentoring_MCW/Mentoring/MentorsAbove19';
import { refreshShown } from '../../runtime/questions/refreshShown';
import { TabLayout } from '../Common/TabLayout';
import { openMember } from '../openMember';
import { openMentorChat } from '../openMentorChat';

export function MentorAbove19({ VarActivetabs }: { VarActivetabs: number }) {
  return (
    <TabLayout ActiveItem={6} Title="Mentoring" OnPullToRefresh={refreshShown}>
      <MentorsAbove19 VarActiveTab={VarActivetabs} OpenMentorChatEvent={openMentorChat} MemberEvent={openMember('click_mentorprofile_event')} />
    </TabLayout>
  );
}
