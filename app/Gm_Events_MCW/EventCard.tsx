import { memo } from 'react';
import type { Event } from '../Gm_Events_MCS/events';
import { daysOf, standingOf, startOf } from '../Gm_Events_MCS/eventTimes';
import { inOneLine } from '../runtime/texts/format';
import { useMinute } from '../runtime/texts/useMinute';
import { ActionButton } from '../ui/buttons/ActionButton';
import { Matched } from '../ui/lists/Matched';
import { TextToCome } from '../ui/lists/ToCome';
import { Picture } from '../ui/pictures/Picture';
import { Attending } from './Attending';
import { Bookmark } from './Bookmark';
import { DateTile } from './DateTile';
import styles from './EventCard.module.css';
import { standings } from './standings';

interface EventCardProps {
  event: Event;
  /** The search text; matching letters are highlighted. */
  typed?: string;
  EventListOnClick(event: Event): void;
  RegisterOnClick(event: Event): void;
}

export const EventCard = memo(function EventCard({ event, typed = '', EventListOnClick, RegisterOnClick }: EventCardProps) {
  useMinute();
  const { EventName, IMG, Location } = event;
  const standing = standingOf(event);
  return (
    <li className={styles.card}>
      <div className={styles.picture} aria-hidden="true">
        <Picture picture={IMG} ratio="14 / 5" />
        <DateTile event={event} />
      </div>
      <button type="button" className="covering" onClick={() => EventListOnClick(event)} aria-label={`${EventName}, ${daysOf(event)}`} />
      <div className={styles.save}>
        <Bookmark event={event} />
      </div>
      <div className={styles.texts}>
        <strong className={styles.name} dir="auto">
          <Matched text={EventName} typed={typed} from="word" />
        </strong>
        <span className={styles.detail}>{inOneLine(startOf(event), Location)}</span>
        <div className={styles.foot}>
          <Attending event={event} />
          {standing === 'open' ? (
            <ActionButton look="pill" onClick={() => RegisterOnClick(event)} label={`Register: ${EventName}`}>
              Register
            </ActionButton>
          ) : (
            <span className={standing === 'registered' ? styles.registered : styles.standing}>{standings[standing]}</span>
          )}
        </div>
      </div>
    </li>
  );
});

/** Placeholders while the events are loading. */
export const EventsToCome = ({ length = 3 }: { length?: number }) => (
  <ul className={styles.list}>
    {Array.from({ length }, (_, card) => (
      <li key={card} className={styles.card}>
        <Picture picture="" ratio="14 / 5" />
        <div className={styles.texts}>
          <TextToCome width="70%" />
          <span className={styles.detail}>
            <TextToCome width="50%" />
          </span>
          <div className={styles.foot}>
            <TextToCome width="35%" />
          </div>
        </div>
      </li>
    ))}
  </ul>
);
