import { EventListItem } from '../Gm_Events_IS/events';
import { ask } from '../Gm_Profile_MCS/call';
import { runForMember } from '../Gm_Profile_MCS/runForMember';
import { keepAnswer } from '../runtime/questions/keptAnswers';
import { list } from '../runtime/records/record';
import { nameOfAllEvents } from './events';
import { LocalEventList } from './localTables';
import { getAllEvents } from './serverActions';

const firstPage = async () => (await ask(getAllEvents, { pgno: '0' })).EventList;

/** The table keeps the server's order by its key. Whoever opens all events finds them there at once, offline too. */
export const SyncEventList = () =>
  runForMember(async () => {
    const events = await keepAnswer(nameOfAllEvents, list(EventListItem), firstPage);
    return LocalEventList.replacement(events.map(({ EventID1, ...event }, position) => ({ Id: position + 1, ...event })));
  });
