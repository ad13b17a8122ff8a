import { mentorStatus } from '../../Gm_Mentoring_MCS/mentoring';
import { Mentorship_Landing } from '../../Gm_Mentoring_MCW/Mentoring/Mentorship_Landing';
import { hasApplied, MentorshipDetail } from '../../Gm_Mentoring_MCW/Mentoring/MentorshipDetail';
import { isOldEnoughToMentor } from '../../Gm_Profile_MCS/age';
import { useMember } from '../../Gm_Profile_MCS/member';
import { useAnswer } from '../../runtime/questions/answer';
import { Stack } from '../../ui/frames/Stack';
import { Layout } from '../Common/Layout';
import { RightHeaderIcon } from '../Common/RightHeaderIcon';
import { tracked } from '../FireBaseEventLog';
import { wayTo } from '../screens';
import { useMentoring } from '../useMentoring';

const becomeMentor = tracked('click_becomementor_event', wayTo('BecomeMentor'));

/** Whether the member can apply to be a mentor, and if not, why. */
function useStanding(): { Event?: () => Promise<void>; note?: string } {
  const member = useMember();
  const status = useAnswer(mentorStatus);
  if (!member || status.is === 'loading') return {};
  if (!isOldEnoughToMentor(member.DOB)) return { note: "You can be a mentor once you're twenty. Until then, mentors are here for you." };
  if (status.is === 'failed') return { Event: becomeMentor };
  const { ISMENTOR, ISPENDING, ISREJECTED } = status.answer;
  if (ISMENTOR) return { note: "You're a mentor. Members can find you by your subjects, and we'll let you know when someone asks." };
  if (ISPENDING) return { note: hasApplied };
  return { Event: becomeMentor, note: ISREJECTED ? "We couldn't accept you as a mentor last time. You're welcome to apply again." : undefined };
}

export function MentorshipLanding() {
  const standing = useStanding();
  const openMentors = useMentoring();
  return (
    <Layout Title="About mentoring" HeaderRight={<RightHeaderIcon />}>
      <Stack>
        <MentorshipDetail {...standing} />
        <Mentorship_Landing Event={openMentors} />
      </Stack>
    </Layout>
  );
}
