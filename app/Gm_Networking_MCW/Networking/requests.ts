import { receivedRequests } from '../../Gm_Networking_MCS/members';
import { useList } from '../../runtime/questions/list';

/** How many wait for an answer. One that has just been answered is still in the list, and counts no more. */
export function useWaitingRequests(): number {
  const received = useList(receivedRequests);
  return received.is === 'ready' ? received.rows.filter(({ IsPending }) => IsPending).length : 0;
}
