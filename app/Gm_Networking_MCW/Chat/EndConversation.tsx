import { useState } from 'react';
import { endConversation } from '../../Gm_Mentoring_MCS/changeMentorship';
import { closingIfLate } from '../../runtime/calls/onItsWay';
import { showFeedback } from '../../runtime/screens/feedback';
import { thisVisit } from '../../runtime/screens/navigation';
import { ActionButton } from '../../ui/buttons/ActionButton';
import { ConfirmDialog } from '../../ui/sheets/ConfirmDialog';
import styles from './ChatMessageMainBlock.module.css';

interface EndConversationProps {
  ChatID: number;
  ToUserID: number;
  isEnded: boolean;
  /** The other member's first name. */
  name: string;
  GoBack(): void;
}

/** Lets a mentor or mentee end their conversation. */
export function EndConversation({ ChatID, ToUserID, isEnded, name, GoBack }: EndConversationProps) {
  const [isAsking, setAsking] = useState(false);

  async function end(): Promise<void> {
    const isStillHere = thisVisit();
    await closingIfLate(endConversation(ChatID, ToUserID), () => setAsking(false));
    showFeedback('success', "You've ended the conversation.");
    if (isStillHere()) GoBack();
  }

  return (
    <>
      {!isEnded && (
        <div className={styles.ending}>
          <ActionButton look="plain" onClick={() => setAsking(true)}>
            End conversation
          </ActionButton>
        </div>
      )}
      {isAsking && (
        <ConfirmDialog
          title="End this conversation?"
          text={`You and ${name} won't be able to write here any more, but you can both still read it.`}
          confirm="End"
          onConfirm={end}
          onClose={() => setAsking(false)}
        />
      )}
    </>
  );
}
