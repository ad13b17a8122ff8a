import { SendHorizontal } from 'lucide-react';
import type { FormEvent, KeyboardEvent } from 'react';
import styles from './EntryBar.module.css';

interface EntryBarProps {
  /** What is written here, as in "Add a comment". */
  label: string;
  value: string;
  maxLength: number;
  /** Tells how long the text is, for one that shall be short. */
  isCounted?: boolean;
  onChange(value: string): void;
  /** For a text that is not blank. */
  onSend(): void;
}

/** A field at the foot of a conversation, with its send button. It grows with the text. */
export function EntryBar({ label, value, maxLength, isCounted, onChange, onSend }: EntryBarProps) {
  const isBlank = !value.trim();
  const hasCount = isCounted && value;

  function submitted(event: FormEvent): void {
    event.preventDefault();
    if (!isBlank) onSend();
  }

  function keyPressed(event: KeyboardEvent): void {
    if (event.key === 'Enter' && !event.shiftKey && !event.nativeEvent.isComposing) submitted(event);
  }

  return (
    <form className={styles.bar} onSubmit={submitted}>
      <textarea
        rows={1}
        className={hasCount ? styles.counted : undefined}
        enterKeyHint="send"
        aria-label={label}
        placeholder={label}
        maxLength={maxLength}
        value={value}
        onChange={(event) => onChange(event.target.value)}
        onKeyDown={keyPressed}
      />
      {hasCount && (
        <span className={styles.count}>
          {value.length} / {maxLength}
        </span>
      )}
      {/* The keyboard stays open for the next message. */}
      <button type="submit" aria-label="Send" disabled={isBlank} onPointerDown={(event) => event.preventDefault()}>
        <SendHorizontal size={22} aria-hidden="true" />
      </button>
    </form>
  );
}
