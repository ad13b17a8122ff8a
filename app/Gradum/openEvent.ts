import { type Event, keepEvent } from '../Gm_Events_MCS/events';
import { openScreen } from './screens';

/** The event's page first shows what the list already knows. */
export async function openEvent(event: Event): Promise<void> {
  await keepEvent(event);
  await openScreen('EventDetail', { EventID: event.EVENTID });
}
