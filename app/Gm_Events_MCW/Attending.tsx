import { UsersRound } from 'lucide-react';
import type { Event } from '../Gm_Events_MCS/events';
import styles from './Attending.module.css';

export const Attending = ({ event }: { event: Event }) => (
  <span className={styles.attending}>
    <UsersRound size={20} aria-hidden="true" />
    {event.EnrolledCount} Attending
  </span>
);
