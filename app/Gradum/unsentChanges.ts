import { ReadUnreadNotification } from '../Gm_Feeds_MCS/serverActions';
import { RegisterNotification, UnregisterNotification } from '../Gm_Profile_MCS/serverActions';
import type { RowOf } from '../runtime/database/localTable';
import type { Deed } from '../runtime/deeds/Deed';

/** These are sent in passing, so nobody would miss them. */
const inPassing = [ReadUnreadNotification, RegisterNotification, UnregisterNotification].map(({ endpoint }) => endpoint);

/** Whether logging out loses something that may still be sent. If the server has refused it, the member has been told. */
export const isUnsentChange = ({ Endpoint, IsRefused }: RowOf<typeof Deed>) => !IsRefused && !inPassing.includes(Endpoint);
