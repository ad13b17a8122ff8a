import { callInBackground } from '../Gm_Profile_MCS/call';
import { runForMember } from '../Gm_Profile_MCS/runForMember';
import { LocalEventList } from './localTables';
import { getAllEvents } from './serverActions';

/** The table keeps the server's order by its key. */
export const SyncEventList = () =>
  runForMember(async () => {
    const { Response } = await callInBackground(getAllEvents, { pgno: '0' });
    return LocalEventList.replacement(Response.Result.Data.EventList.map(({ EventID1, ...event }, position) => ({ Id: position + 1, ...event })));
  });
