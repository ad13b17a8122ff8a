import { receivedRequests } from '../../Gm_Networking_MCS/members';
import { useList } from '../../runtime/questions/list';
import { filtered } from '../../runtime/questions/listState';

/** Members whose requests haven't been answered. The stored list still has those who were just answered, so they are filtered out. */
export const useReceivedRequests = () => filtered(useList(receivedRequests), ({ IsPending }) => IsPending);
