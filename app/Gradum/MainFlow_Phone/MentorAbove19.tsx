import { MentorsAbove19 } from '../../Gm_Mentoring_MCW/Mentoring/MentorsAbove19';
import { TabLayout } from '../Common/TabLayout';
import { openMember } from '../openMember';
import { openMentorChat } from '../openMentorChat';

export const MentorAbove19 = ({ VarActivetabs }: { VarActivetabs: number }) => (
  <TabLayout Title="Mentoring">
    <MentorsAbove19 VarActiveTab={VarActivetabs} OpenMentorChatEvent={openMentorChat} MemberEvent={openMember} />
  </TabLayout>
);
