import { MentorsBelow19 } from '../../Gm_Mentoring_MCW/Mentoring/MentorsBelow19';
import { TabLayout } from '../Common/TabLayout';
import { openMember } from '../openMember';
import { openMentorChat } from '../openMentorChat';

export const MentorBelow19 = ({ VarActivetabs }: { VarActivetabs: number }) => (
  <TabLayout Title="Mentoring">
    <MentorsBelow19 VarActiveTab={VarActivetabs} OpenMentorChatEvent={openMentorChat} MemberEvent={openMember} />
  </TabLayout>
);
