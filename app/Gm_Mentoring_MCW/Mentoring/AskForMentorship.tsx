import { useState } from 'react';
import { askMentor } from '../../Gm_Mentoring_MCS/changeMentorship';
import type { Mentorship } from '../../Gm_Mentoring_MCS/mentoring';
import { subjectsIn } from '../../Gm_Mentoring_MCS/subjects';
import { fullName } from '../../Gm_Networking_MCS/people';
import { closingIfLate } from '../../runtime/calls/onItsWay';
import { showFeedback } from '../../runtime/screens/feedback';
import { inOneLine } from '../../runtime/texts/format';
import { ActionButton } from '../../ui/buttons/ActionButton';
import { Checkbox } from '../../ui/forms/Checkbox';
import { Portrait } from '../../ui/pictures/Picture';
import { BottomSheet } from '../../ui/sheets/BottomSheet';
import styles from './AskForMentorship.module.css';

interface AskForMentorshipProps {
  mentor: Mentorship;
  ClosePopup(): void;
}

/** Lets the member choose which of the mentor's subjects to ask about. */
export function AskForMentorship({ mentor, ClosePopup }: AskForMentorshipProps) {
  const [ticked, setTicked] = useState<string[]>([]);
  const name = fullName(mentor);
  const tick = (subject: string, isChecked: boolean) => setTicked([...ticked.filter((one) => one !== subject), ...(isChecked ? [subject] : [])]);

  async function send(): Promise<void> {
    await closingIfLate(askMentor(mentor, ticked), ClosePopup);
    ClosePopup();
    showFeedback('success', `Request sent. We'll let you know when ${mentor.FName} answers.`);
  }

  return (
    <BottomSheet
      title={name}
      detail={inOneLine(mentor.Title, mentor.SCHOOLNAME)}
      picture={<Portrait picture={mentor.IMAGEURL} name={name} badge={mentor.BadgeURL} size={56} />}
      footer={
        <ActionButton onClick={send} isDisabled={!ticked.length}>
          Ask for mentorship
        </ActionButton>
      }
      onClose={ClosePopup}
    >
      <fieldset className={styles.subjects}>
        <legend>What would you like advice on?</legend>
        {subjectsIn(mentor.EXPERTISE).map((subject) => (
          <Checkbox key={subject} isChecked={ticked.includes(subject)} onChange={(isChecked) => tick(subject, isChecked)}>
            {subject}
          </Checkbox>
        ))}
      </fieldset>
    </BottomSheet>
  );
}
