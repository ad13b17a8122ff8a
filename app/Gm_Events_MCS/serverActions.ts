import { EventSearch, GETEvents, PostRegisterEventsRequest, SaveEvents } from '../Gm_Events_IS/events';
import { serverAction } from '../runtime/calls/serverAction';
import { accessToken, clientName, ofCaller } from '../runtime/records/known';
import { type Fields, text } from '../runtime/records/record';

const action = <I extends Fields>(name: string, inputs: I) => serverAction('Gm_Events_MCS', name, inputs, { Response: GETEvents });

const Authorization = accessToken;
const pageOfCaller = { source: clientName, userid: ofCaller(text), Authorization, pgno: text };

export const eventsPerPage = 20;

// Pages are counted from "0".
export const getAllEvents = action('getAllEvents', pageOfCaller);
export const FindEvents = action('FindEvents', { ...pageOfCaller, Search: EventSearch });

export const RegisterEvent = action('RegisterEvent', { Authorization, Request: PostRegisterEventsRequest });
export const SaveEvent = action('SaveEvent', { Authorization, Request: SaveEvents });
export const Remove_SaveEvent = action('Remove_SaveEvent', { Authorization, Request: SaveEvents });
