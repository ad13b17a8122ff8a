import { BookOpen, Clock3, MessageCircle } from 'lucide-react';
import { ActionButton } from '../../ui/buttons/ActionButton';
import type { Tap } from '../../ui/buttons/useTap';
import { Card } from '../../ui/frames/Card';
import { MentorScene } from '../../ui/pictures/Scene';
import styles from './MentorshipDetail.module.css';

const reasons = [
  { Icon: BookOpen, title: 'Your subjects', text: 'From first jobs to theses: you say what you know about, and members ask you about just that.' },
  { Icon: MessageCircle, title: 'Just the two of you', text: 'You and your mentee write to each other. No one else can read it.' },
  { Icon: Clock3, title: 'In your own time', text: "You choose who to help, answer when it suits you, and stop when you've said it all." },
];

/** Tells members that their application is being decided on. */
export const hasApplied = "We have your application. You'll hear from us as soon as we've decided.";

interface MentorshipDetailProps {
  /** Called if the reader wants to become a mentor. Without it, there is no button. */
  Event?: Tap;
  /** Why the reader can't become a mentor now. */
  note?: string;
}

/** Explains mentoring. */
export function MentorshipDetail({ Event, note }: MentorshipDetailProps) {
  return (
    <Card isPadded={false}>
      <div className={styles.picture}>
        <MentorScene />
      </div>
      <div className={styles.detail}>
        <h2>Someone was there for you once</h2>
        <p>Mentors help members who are a few steps behind them. Many say they learn just as much themselves.</p>
        <ul className={styles.reasons}>
          {reasons.map(({ Icon, title, text }) => (
            <li key={title}>
              <span className={styles.icon}>
                <Icon size={22} aria-hidden="true" />
              </span>
              <div>
                <h3>{title}</h3>
                <p>{text}</p>
              </div>
            </li>
          ))}
        </ul>
        {note && <p className={styles.note}>{note}</p>}
        {Event && <ActionButton onClick={Event}>Become a mentor</ActionButton>}
      </div>
    </Card>
  );
}
