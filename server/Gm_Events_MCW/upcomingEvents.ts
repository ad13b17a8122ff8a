import { EventSearch } from '../../app/Gm_Events_IS/events';
import { eventsPerPage } from '../../app/Gm_Events_MCS/serverActions';
import { Aggregate1 } from '../../app/Gm_Events_MCW/serverActions';
import { answer } from '../calls/answer';
import { findEvents } from '../community/events';

const search = { ...EventSearch.make(), IsUpcoming: true };

answer(Aggregate1, ({ StartIndex }, caller) => ({ List: findEvents(caller, String(Math.ceil(StartIndex / eventsPerPage)), search) }));
