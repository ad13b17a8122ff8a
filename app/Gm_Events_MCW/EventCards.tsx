import { type ReactNode, useState } from 'react';
import type { Event } from '../Gm_Events_MCS/events';
import type { ListState } from '../runtime/questions/listState';
import { LongList } from '../ui/lists/LongList';
import { StatedList } from '../ui/lists/StatedList';
import { EventCard, EventsToCome } from './EventCard';
import styles from './EventCard.module.css';
import { RegisterForm } from './RegisterForm';

interface EventCardsProps {
  list: ListState<Event>;
  empty: ReactNode;
  typed?: string;
  /** The chosen filters, so that screen readers announce their result like that of a search. */
  filter?: string;
  EventListOnClick(event: Event): void;
}

/** A column of events, each with a button to register. */
export function EventCards({ list, empty, typed, filter, EventListOnClick }: EventCardsProps) {
  const [chosen, choose] = useState<Event>();
  return (
    <>
      <StatedList list={list} empty={empty} searchText={typed || filter} skeleton={<EventsToCome />}>
        {(events) => (
          <LongList rows={events} rowHeight={242} className={styles.list}>
            {(event) => <EventCard key={event.EVENTID} event={event} typed={typed} EventListOnClick={EventListOnClick} RegisterOnClick={choose} />}
          </LongList>
        )}
      </StatedList>
      {chosen && <RegisterForm event={chosen} ClosePopUp={() => choose(undefined)} />}
    </>
  );
}
