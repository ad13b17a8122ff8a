import { type Event, keepEvent } from '../Gm_Events_MCS/events';
import { FireBaseEventLog } from './FireBaseEventLog';
import { openScreen } from './screens';

/** The event's page begins with what the list knows of it. */
export async function openEvent(event: Event, EventName: string): Promise<void> {
  await Promise.all([keepEvent(event), FireBaseEventLog(EventName)]);
  await openScreen('EventDetail', { EventID: event.EVENTID });
}
