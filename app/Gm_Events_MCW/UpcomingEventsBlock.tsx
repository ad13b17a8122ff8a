import { useState } from 'react';
import type { Event } from '../Gm_Events_MCS/events';
import { daysOf, isToCome, monthOf, standingOf, startOf } from '../Gm_Events_MCS/eventTimes';
import { useList } from '../runtime/questions/list';
import { filtered } from '../runtime/questions/listState';
import { inOneLine } from '../runtime/texts/format';
import { useMinute } from '../runtime/texts/useMinute';
import { ActionButton } from '../ui/buttons/ActionButton';
import { ListRow } from '../ui/lists/ListRow';
import { NothingHere } from '../ui/lists/NothingHere';
import { SectionedRows } from '../ui/lists/SectionedRows';
import { StatedList } from '../ui/lists/StatedList';
import { ListToCome } from '../ui/lists/ToCome';
import { ReunionScene } from '../ui/pictures/Scene';
import { DateTile } from './DateTile';
import { RegisterForm } from './RegisterForm';
import { upcomingEvents } from './serverActions';
import { standings } from './standings';
import styles from './UpcomingEventsBlock.module.css';

/** Upcoming events, grouped by month. */
export function UpcomingEventsBlock({ Event: openEvent }: { Event(event: Event): void }) {
  const events = filtered(useList(upcomingEvents), isToCome);
  const [chosen, choose] = useState<Event>();
  return (
    <>
      <StatedList
        list={events}
        empty={<NothingHere Scene={ReunionScene}>No events yet. You'll see the next one here.</NothingHere>}
        skeleton={<ListToCome isBare />}
      >
        {(rows) => (
          <SectionedRows rows={rows} headingOf={monthOf}>
            {(event) => <UpcomingEvent key={event.EVENTID} event={event} open={() => openEvent(event)} register={() => choose(event)} />}
          </SectionedRows>
        )}
      </StatedList>
      {chosen && <RegisterForm event={chosen} ClosePopUp={() => choose(undefined)} />}
    </>
  );
}

interface UpcomingEventProps {
  event: Event;
  open(): void;
  register(): void;
}

function UpcomingEvent({ event, open, register }: UpcomingEventProps) {
  useMinute();
  const standing = standingOf(event);
  const isOpen = standing === 'open';
  return (
    <ListRow
      picture={
        <span className={styles.date} aria-hidden="true">
          <DateTile event={event} />
        </span>
      }
      title={
        <>
          {event.EventName}
          <span className="visually-hidden">, {daysOf(event)}</span>
        </>
      }
      detail={inOneLine(startOf(event), event.Location, isOpen ? '' : standings[standing])}
      onClick={open}
      action={
        isOpen && (
          <ActionButton look="pill" onClick={register} label={`Register: ${event.EventName}`}>
            Register
          </ActionButton>
        )
      }
    />
  );
}
