import { useState } from 'react';
import { withdrawMentorRequest } from '../../Gm_Mentoring_MCS/changeMentorship';
import { allMentors, isUnanswered, type Mentorship } from '../../Gm_Mentoring_MCS/mentoring';
import { fullName } from '../../Gm_Networking_MCS/people';
import { showFeedback } from '../../runtime/screens/feedback';
import { ignoreSecondTap } from '../../runtime/screens/navigation';
import { ActionButton } from '../../ui/buttons/ActionButton';
import { NothingHere } from '../../ui/lists/NothingHere';
import { Pending } from '../../ui/lists/Pending';
import { MentorScene } from '../../ui/pictures/Scene';
import { AskForMentorship } from './AskForMentorship';
import { MentorList, type MentorshipEvents } from './MentorList';
import { MentorRow } from './MentorRow';
import { SendMessage } from './SendMessage';

/** A member can't ask their own mentees for advice. The note says why there is no button. */
const notes: Record<string, string> = { asked: 'would like your advice', 'set aside': 'would like your advice', accepted: 'your mentee' };

/** Every mentor who can be asked for advice. */
export function AllMentors({ OpenMentorChatEvent, MemberEvent }: MentorshipEvents) {
  const [MentorCurrent, setMentorCurrent] = useState<Mentorship>();

  async function cancel(mentor: Mentorship): Promise<void> {
    void ignoreSecondTap();
    await withdrawMentorRequest(mentor);
    showFeedback('info', 'Request removed Successfully');
  }

  /** The button beside a mentor: ask, cancel the request or write. */
  function next(mentor: Mentorship) {
    if (mentor.State === 'accepted') return <SendMessage person={mentor} OpenMentorChatEvent={OpenMentorChatEvent} />;
    if (isUnanswered(mentor)) {
      return (
        <>
          <Pending />
          <ActionButton look="quiet" onClick={() => cancel(mentor)} label={`Cancel the request to ${fullName(mentor)}`}>
            Cancel
          </ActionButton>
        </>
      );
    }
    return (
      <ActionButton look="pill" onClick={() => setMentorCurrent(mentor)} label={`Ask for mentorship, ${fullName(mentor)}`}>
        Ask for mentorship
      </ActionButton>
    );
  }

  return (
    <>
      <MentorList people={allMentors} empty={<NothingHere Scene={MentorScene}>No mentors yet. They'll appear here.</NothingHere>}>
        {(mentor, typed) => (
          <MentorRow key={mentor.UserID} person={mentor} typed={typed} note={notes[mentor.StateAsMentee]} onClick={() => MemberEvent(mentor)}>
            {!notes[mentor.StateAsMentee] && next(mentor)}
          </MentorRow>
        )}
      </MentorList>
      {MentorCurrent && <AskForMentorship mentor={MentorCurrent} ClosePopup={() => setMentorCurrent(undefined)} />}
    </>
  );
}
