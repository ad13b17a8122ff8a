import { Ellipsis } from 'lucide-react';
import { useState } from 'react';
import { type Mentorship, myMentors } from '../../Gm_Mentoring_MCS/mentoring';
import { fullName } from '../../Gm_Networking_MCS/people';
import { IconButton } from '../../ui/buttons/IconButton';
import { NothingHere } from '../../ui/lists/NothingHere';
import { MentorScene } from '../../ui/pictures/Scene';
import { MentorList, type MentorshipEvents } from './MentorList';
import { MentorRow } from './MentorRow';
import { PopupMentorOption } from './PopupMentorOption';
import { SendMessage } from './SendMessage';

/** Mentors who have accepted the member's request. */
export function MyMentors({ OpenMentorChatEvent, MemberEvent, FindMentorEvent }: MentorshipEvents & { FindMentorEvent(): void }) {
  const [chosen, choose] = useState<Mentorship>();
  return (
    <>
      <MentorList
        people={myMentors}
        empty={
          <NothingHere Scene={MentorScene} action="Find a mentor" onAction={FindMentorEvent}>
            You don't have a mentor yet. Who could give you good advice?
          </NothingHere>
        }
        isShown={({ State }) => State !== 'none'}
      >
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
