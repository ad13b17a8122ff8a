import { SendHorizontal } from 'lucide-react';
import { type FormEvent, type KeyboardEvent, useId } from 'react';
import { isForSuggestion } from '../../platform/keyboard';
import { useDraft } from '../../runtime/screens/drafts';
import { closeFeedback } from '../../runtime/screens/feedback';
import { announce } from '../../runtime/screens/voice';
import styles from './EntryBar.module.css';
import { GrowingText } from './GrowingText';

interface EntryBarProps {
  /** The name under which the text is stored until it has been sent or deleted. */
  draft: string;
  /** The label of the field, as in "Add a comment". */
  label: string;
  maxLength: number;
  /** Shows how many characters have been entered, and how many are allowed. */
  isCounted?: boolean;
  /** Never called with a blank text. Resolves once the text is stored on the phone, which then sends it. */
  onSend(text: string): Promise<void>;
}

/** A text field with a send button at the bottom of a conversation. It grows with the text. */
export function EntryBar({ draft: name, label, maxLength, isCounted, onSend }: EntryBarProps) {
  const { written, now, show, write } = useDraft<{ text: string }>(name);
  const { text = '' } = written;
  const id = useId();
  const isBlank = !text.trim();

  async function send(): Promise<void> {
    const sent = text.trim();
    // Removes the message about the last attempt.
    closeFeedback();
    // Clears the field, but not the stored draft: until `onSend` has stored the text, that is the only copy.
    show({ text: undefined });
    try {
      await onSend(sent);
      void announce(`You: ${sent}`);
      write({ text: now().text });
    } catch (error) {
      write({ text: [sent, now().text].filter(Boolean).join('\n') });
      throw error;
    }
  }

  function submitted(event: FormEvent): void {
    event.preventDefault();
    if (!isBlank) void send();
  }

  function keyPressed(event: KeyboardEvent): void {
    if (event.key === 'Enter' && !event.shiftKey && !isForSuggestion(event.nativeEvent)) submitted(event);
  }

  return (
    <form data-foot className={styles.bar} onSubmit={submitted}>
      <label htmlFor={id} className={styles.field}>
        <GrowingText
          id={id}
          rows={1}
          enterKeyHint="send"
          aria-label={label}
          placeholder={label}
          maxLength={maxLength}
          value={text}
          onChange={(event) => write({ text: event.target.value || undefined })}
          onKeyDown={keyPressed}
        />
        {isCounted && text && (
          <span className={styles.count}>
            {text.length} / {maxLength}
          </span>
        )}
      </label>
      {/* A tap leaves the focus in the field, so that the keyboard stays open for the next message. */}
      <button type="submit" aria-label="Send" aria-disabled={isBlank} onPointerDown={(event) => event.preventDefault()}>
        <SendHorizontal size={22} aria-hidden="true" />
      </button>
    </form>
  );
}
