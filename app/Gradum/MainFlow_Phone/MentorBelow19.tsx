import { MentorsBelow19 } from '../../Gm_Mentoring_MCW/Mentoring/MentorsBelow19';
import { refreshShown } from '../../runtime/questions/refreshShown';
import { TabLayout } from '../Common/TabLayout';
import { openMember } from '../openMember';
import { openMentorChat } from '../openMentorChat';

export function MentorBelow19({ VarActivetabs }: { VarActivetabs: number }) {
  return (
    <TabLayout ActiveItem={6} Title="Mentoring" OnPullToRefresh={refreshShown}>
      <MentorsBelow19 VarActiveTab={VarActivetabs} OpenMentorChatEvent={openMentorChat} MemberEvent={openMember('click_mentorprofile_event')} />
    </TabLayout>
  );
}
