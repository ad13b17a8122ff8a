import { receivedRequests } from '../../Gm_Networking_MCS/members';
import { useList } from '../../runtime/questions/list';
import { filtered } from '../../runtime/questions/listState';

/** Members whose requests haven't been answered. One who was just answered is still in the stored list. */
export const useReceivedRequests = () => filtered(useList(receivedRequests), ({ IsPending }) => IsPending);
