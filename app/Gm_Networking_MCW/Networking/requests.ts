import { GetMyfriendRequestList, GetPendingFriendRequest } from '../../Gm_Networking_MCS/members';
import { Person } from '../../Gm_Networking_MCS/people';
import { usePagedList } from '../../runtime/questions/pagedList';

/** Members who want to connect. */
export const useReceivedRequests = () => usePagedList({ name: 'received requests', row: Person, key: 'UserID', ask: GetMyfriendRequestList, isOnePage: true });

/** Members whom the signed-in one has asked. */
export const useSentRequests = () => usePagedList({ name: 'sent requests', row: Person, key: 'UserID', ask: GetPendingFriendRequest, isOnePage: true });

/** How many wait for an answer. One that has just been answered is still in the list, and counts no more. */
export function useWaitingRequests(): number {
  const received = useReceivedRequests();
  return received.is === 'ready' ? received.rows.filter(({ IsPending }) => IsPending).length : 0;
}
