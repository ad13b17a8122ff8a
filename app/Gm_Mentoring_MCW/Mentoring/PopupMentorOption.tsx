import { Flag, UserMinus } from 'lucide-react';
import { useState } from 'react';
import { endMentorship, rejectMentee } from '../../Gm_Mentoring_MCS/changeMentorship';
import { isUnanswered, type Mentorship, ReportMentor } from '../../Gm_Mentoring_MCS/mentoring';
import { fullName } from '../../Gm_Networking_MCS/people';
import { ReportForm } from '../../Gm_Networking_MCW/Networking/ReportForm';
import { closingIfLate } from '../../runtime/calls/onItsWay';
import { showFeedback } from '../../runtime/screens/feedback';
import { OptionRow } from '../../ui/forms/OptionRow';
import { Portrait } from '../../ui/pictures/Picture';
import { BottomSheet } from '../../ui/sheets/BottomSheet';
import { ConfirmDialog } from '../../ui/sheets/ConfirmDialog';

interface PopupMentorOptionProps {
  person: Mentorship;
  ClosePopup(): void;
}

/** Options for one of the member's own mentors or mentees. */
export function PopupMentorOption({ person, ClosePopup }: PopupMentorOptionProps) {
  const [next, setNext] = useState<'report' | 'remove'>();
  const { MENTORID, UserID, FName, SCHOOLNAME, IMAGEURL, BadgeURL, State } = person;
  const name = fullName(person);
  const isMentor = UserID === MENTORID;

  async function removeFromList(): Promise<void> {
    const remove = isUnanswered(person) ? rejectMentee : endMentorship;
    await closingIfLate(remove(person), ClosePopup);
    ClosePopup();
    showFeedback('success', isMentor ? 'Mentor removed Successfully' : 'Mentees removed Successfully');
  }

  if (next === 'report')
    return <ReportForm subject={`member ${UserID}`} name={name} send={(report, deed) => ReportMentor(UserID, report, deed)} ClosePopup={ClosePopup} />;
  if (next === 'remove') {
    return (
      <ConfirmDialog
        title={`Remove ${FName}?`}
        text={`${FName} will no longer be your ${isMentor ? 'mentor' : 'mentee'}, and your conversation will end. You can both still read it.`}
        confirm="Remove"
        onConfirm={removeFromList}
        onClose={ClosePopup}
      />
    );
  }
  return (
    <BottomSheet title={name} detail={SCHOOLNAME} picture={<Portrait picture={IMAGEURL} name={name} badge={BadgeURL} size={56} />} onClose={ClosePopup}>
      <ul>
        {isMentor && (
          <OptionRow Icon={Flag} isQuiet onClick={() => setNext('report')}>
            Report {FName}
          </OptionRow>
        )}
        {/* Ask for confirmation only if the mentorship is active. */}
        <OptionRow Icon={UserMinus} onClick={State === 'accepted' ? () => setNext('remove') : removeFromList}>
          Remove {FName}
        </OptionRow>
      </ul>
    </BottomSheet>
  );
}
