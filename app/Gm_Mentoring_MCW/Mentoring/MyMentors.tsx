import { Ellipsis } from 'lucide-react';
import { useState } from 'react';
import { type Mentorship, myMentors } from '../../Gm_Mentoring_MCS/mentoring';
import { fullName } from '../../Gm_Networking_MCS/people';
import { IconButton } from '../../ui/IconButton';
import { MentorList, type MentorshipEvents } from './MentorList';
import { MentorRow } from './MentorRow';
import { PopupMentorOption } from './PopupMentorOption';
import { SendMessage } from './SendMessage';

/** The mentors who have accepted the member. */
export function MyMentors({ OpenMentorChatEvent, MemberEvent }: MentorshipEvents) {
  const [chosen, choose] = useState<Mentorship>();
  return (
    <>
      <MentorList people={myMentors} empty="No mentors of your own yet. Ask one of all mentors for advice." isShown={({ State }) => State !== 'none'}>
        {(mentor, typed) => (
          <MentorRow
            key={mentor.UserID}
            person={mentor}
            typed={typed}
            note={mentor.State === 'ended' ? 'conversation ended' : ''}
            onClick={() => MemberEvent(mentor)}
            action={<IconButton Icon={Ellipsis} label={`Options for ${fullName(mentor)}`} onClick={() => choose(mentor)} />}
          >
            {mentor.State === 'accepted' && <SendMessage person={mentor} OpenMentorChatEvent={OpenMentorChatEvent} />}
          </MentorRow>
        )}
      </MentorList>
      {chosen && <PopupMentorOption person={chosen} ClosePopup={() => choose(undefined)} />}
    </>
  );
}
