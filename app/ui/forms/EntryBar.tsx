import { SendHorizontal } from 'lucide-react';
import type { FormEvent, KeyboardEvent } from 'react';
import { useDraft } from '../../runtime/screens/drafts';
import { closeFeedback } from '../../runtime/screens/feedback';
import { say } from '../../runtime/screens/voice';
import styles from './EntryBar.module.css';

interface EntryBarProps {
  /** Names what is written here: it is there again until it has been sent or emptied. */
  draft: string;
  /** What is written here, as in "Add a comment". */
  label: string;
  maxLength: number;
  /** Tells how long the text is, for one that shall be short. */
  isCounted?: boolean;
  /** For a text that is not blank. Done when the phone has it, which goes on by itself. */
  onSend(text: string): Promise<void>;
}

/** A field at the foot of a conversation, with its send button. It grows with the text. */
export function EntryBar({ draft: name, label, maxLength, isCounted, onSend }: EntryBarProps) {
  const { written, now, show, write } = useDraft<{ text: string }>(name);
  const { text = '' } = written;
  const isBlank = !text.trim();
  const hasCount = isCounted && text;

  async function send(): Promise<void> {
    const sent = text.trim();
    // What was said before this try.
    closeFeedback();
    // The draft keeps it until then.
    show({ text: undefined });
    try {
      await onSend(sent);
      void say(`You: ${sent}`);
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
    if (event.key === 'Enter' && !event.shiftKey && !event.nativeEvent.isComposing) submitted(event);
  }

  return (
    <form data-foot className={styles.bar} onSubmit={submitted}>
      <textarea
        dir="auto"
        rows={1}
        className={hasCount ? styles.counted : undefined}
        enterKeyHint="send"
        aria-label={label}
        placeholder={label}
        maxLength={maxLength}
        value={text}
        onChange={(event) => write({ text: event.target.value || undefined })}
        onKeyDown={keyPressed}
      />
      {hasCount && (
        <span className={styles.count}>
          {text.length} / {maxLength}
        </span>
      )}
      {/* The keyboard stays open for the next message, and the button keeps the focus. */}
      <button type="submit" aria-label="Send" aria-disabled={isBlank} onPointerDown={(event) => event.preventDefault()}>
        <SendHorizontal size={22} aria-hidden="true" />
      </button>
    </form>
  );
}
