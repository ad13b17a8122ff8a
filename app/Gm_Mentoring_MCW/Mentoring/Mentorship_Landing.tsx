import { ActionButton } from '../../ui/buttons/ActionButton';
import type { Tap } from '../../ui/buttons/useTap';
import { FriendsScene } from '../../ui/pictures/Scene';
import styles from './Mentorship_Landing.module.css';

/** A card that leads to the mentors. */
export function Mentorship_Landing({ Event }: { Event: Tap }) {
  return (
    <section className={styles.banner}>
      <FriendsScene />
      <div className={styles.texts}>
        <h2>Learn from those ahead of you</h2>
        <ActionButton onClick={Event}>Find a mentor</ActionButton>
      </div>
    </section>
  );
}
