import { receivedRequests } from '../../Gm_Networking_MCS/members';
import { useList } from '../../runtime/questions/list';
import { filtered } from '../../runtime/questions/listState';

/** Members who wait for an answer. One who has just got it is still in the list on the phone. */
export const useReceivedRequests = () => filtered(useList(receivedRequests), ({ IsPending }) => IsPending);
