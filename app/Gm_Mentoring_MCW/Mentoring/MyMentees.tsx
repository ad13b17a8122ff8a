import { Ellipsis } from 'lucide-react';
import { useState } from 'react';
import { acceptMentee, rejectMentee, setMenteeAside } from '../../Gm_Mentoring_MCS/changeMentorship';
import { isUnanswered, type Mentorship, myMentees } from '../../Gm_Mentoring_MCS/mentoring';
import { fullName } from '../../Gm_Networking_MCS/people';
import { IconButton } from '../../ui/buttons/IconButton';
import { Answer, Answers } from '../../ui/lists/Answers';
import { NothingHere } from '../../ui/lists/NothingHere';
import { MentorScene } from '../../ui/pictures/Scene';
import { MentorList, type MentorshipEvents } from './MentorList';
import { MentorRow } from './MentorRow';
import { PopupMentorOption } from './PopupMentorOption';
import { SendMessage } from './SendMessage';

const notes: Record<string, string> = { asked: 'would like your advice', 'set aside': 'set aside for later', ended: 'conversation ended' };

const partsOf = (mentees: Mentorship[]) => [mentees.filter(isUnanswered), mentees.filter((mentee) => !isUnanswered(mentee))];

/** The member's mentees, and requests from members who would like to be. */
export function MyMentees({ OpenMentorChatEvent, MemberEvent }: MentorshipEvents) {
  const [chosen, choose] = useState<Mentorship>();

  return (
    <>
      <MentorList people={myMentees} empty={<NothingHere Scene={MentorScene}>No mentees yet. Requests will appear here.</NothingHere>} partsOf={partsOf}>
        {(mentee, typed) => (
          <MentorRow
            key={mentee.UserID}
            person={mentee}
            typed={typed}
            note={notes[mentee.State]}
            onClick={() => MemberEvent(mentee)}
            action={<IconButton Icon={Ellipsis} label={`Options for ${fullName(mentee)}`} onClick={() => choose(mentee)} />}
          >
            {isUnanswered(mentee) && <Reply mentee={mentee} />}
            {mentee.State === 'accepted' && <SendMessage person={mentee} OpenMentorChatEvent={OpenMentorChatEvent} />}
          </MentorRow>
        )}
      </MentorList>
      {chosen && <PopupMentorOption person={chosen} ClosePopup={() => choose(undefined)} />}
    </>
  );
}

function Reply({ mentee }: { mentee: Mentorship }) {
  const name = fullName(mentee);
  return (
    <Answers>
      <Answer look="solid" label={`Accept ${name}`} said={`You're now ${mentee.FName}'s mentor`} give={() => acceptMentee(mentee)}>
        Accept
      </Answer>
      <Answer look="quiet" label={`Reject ${name}`} said="Rejected" give={() => rejectMentee(mentee)}>
        Reject
      </Answer>
      {mentee.State === 'asked' && (
        <Answer look="quiet" label={`May be later, ${name}`} said="Set aside for later" give={() => setMenteeAside(mentee)}>
          May be later
        </Answer>
      )}
    </Answers>
  );
}
