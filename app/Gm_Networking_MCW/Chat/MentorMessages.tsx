import { useState } from 'react';
import { useChat } from '../../Gm_Chat_MCS/chatList';
import { end } from '../../Gm_Mentoring_MCS/changeMentorship';
import { showFeedback } from '../../runtime/screens/feedback';
import { ActionButton } from '../../ui/ActionButton';
import { Question } from '../../ui/Question';
import { ChatMessage } from './ChatMessage';
import styles from './ChatMessageMainBlock.module.css';

interface MentorMessagesProps {
  ChatID: number;
  ToUserID: number;
  isEndChat: boolean;
  /** The other member's first name. */
  name: string;
  GoBack(): void;
}

/** What a mentor and his mentee write to each other, until one of them ends it. */
export function MentorMessages({ ChatID, ToUserID, isEndChat, name, GoBack }: MentorMessagesProps) {
  const [isAsking, setAsking] = useState(false);
  const isEnded = useChat(ChatID, true)?.IsConvEnded ?? isEndChat;

  async function endConversation(): Promise<void> {
    await end(ChatID, ToUserID);
    showFeedback('success', 'You have ended the conversation.');
    GoBack();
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
      <ChatMessage ChatID={ChatID} isEndChat={isEnded} name={name} />
      {isAsking && (
        <Question
          title="End this conversation?"
          text={`Neither you nor ${name} can write here any more. Both of you can still read it.`}
          confirm="End"
          onConfirm={endConversation}
          onClose={() => setAsking(false)}
        />
      )}
    </>
  );
}
