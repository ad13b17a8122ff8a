import { EventSearch } from '../../app/Gm_Events_IS/events';
import { Aggregate1 } from '../../app/Gm_Events_MCW/serverActions';
import { answer } from '../answer';
import { eventsOnPage, findEvents } from '../events';

const search = { ...EventSearch.make(), IsUpcoming: true };

answer(Aggregate1, ({ StartIndex }, caller) => ({ List: findEvents(caller, String(Math.ceil(StartIndex / eventsOnPage)), search) }));
