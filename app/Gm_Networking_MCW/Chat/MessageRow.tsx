import { Clock } from 'lucide-react';
import { clockTime, parseServerTime } from '../../runtime/texts/format';
import { Unsent } from '../../ui/buttons/Unsent';
import type { Tap } from '../../ui/buttons/useTap';
import { LinkedText } from '../../ui/frames/LinkedText';
import styles from './ChatMessage.module.css';

export interface ShownMessage {
  /** Unique only among the messages of one sender. */
  DraftID: string;
  Message: string;
  SentOn: string;
  isOwn: boolean;
  isUnsent?: boolean;
  /** The lane in which it is sent, if it hasn't arrived yet. */
  Lane?: string;
  DeedID?: string;
  /** Why it could not be sent. */
  Fault?: string;
  /** The phone won't try again by itself, only if the member asks it to. */
  IsRefused?: boolean;
}

interface MessageRowProps {
  message: ShownMessage;
  /** Set only for the first message of a day, which has the date above it. */
  day: string;
  onRetry: Tap;
  onDelete: Tap;
}

export function MessageRow({ message: { Message, SentOn, isOwn, isUnsent, Fault, IsRefused }, day, onRetry, onDelete }: MessageRowProps) {
  return (
    <li className={isOwn ? styles.own : styles.others}>
      {day && <h2 className={styles.day}>{day}</h2>}
      <p className={isUnsent ? `${styles.message} ${styles.unsent}` : styles.message} dir="auto">
        <span className="visually-hidden" dir="ltr">
          {isOwn ? 'You: ' : ''}
        </span>
        <LinkedText>{Message}</LinkedText>{' '}
        <span className={styles.time} dir="ltr">
          {isUnsent ? <Clock size={14} aria-label="Not sent yet" /> : clockTime(parseServerTime(SentOn))}
        </span>
      </p>
      <Unsent Fault={Fault} onRetry={onRetry} onDelete={IsRefused ? onDelete : undefined} />
    </li>
  );
}
