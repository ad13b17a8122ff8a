import { ReadUnreadNotification } from '../Gm_Feeds_MCS/serverActions';
import { RegisterNotification, UnregisterNotification } from '../Gm_Profile_MCS/serverActions';
import type { RowOf } from '../runtime/database/localTable';
import type { Deed } from '../runtime/deeds/Deed';
import type { DraftField } from '../runtime/screens/drafts';

/** These are sent in passing, so nobody would miss them. */
const inPassing = [ReadUnreadNotification, RegisterNotification, UnregisterNotification].map(({ endpoint }) => endpoint);

/** Whether logging out loses a change or a text that the member may still want to send. If the server has refused it, they have been told. */
export const isSomethingUnsent = (deeds: RowOf<typeof Deed>[], drafts: RowOf<typeof DraftField>[]) =>
  drafts.length > 0 || deeds.some(({ Endpoint, IsRefused }) => !IsRefused && !inPassing.includes(Endpoint));
