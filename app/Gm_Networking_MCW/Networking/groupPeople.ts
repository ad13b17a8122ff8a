import { GroupMember } from '../../Gm_Networking_MCS/groupMembers';
import { GetGroupMemberList, GetPendingRequestForMyGroup, type Group } from '../../Gm_Networking_MCS/groups';
import type { ListState } from '../../runtime/questions/listState';
import { usePagedList } from '../../runtime/questions/pagedList';

/** Everybody in a group; for its administrator, those who wait to be let in as well. */
export function useGroupPeople({ GroupID, IsAdmin }: Group): ListState<GroupMember> {
  async function ask(): Promise<GroupMember[]> {
    // A group that is still to be founded.
    if (!GroupID) return [];
    const [waiting, members] = await Promise.all([IsAdmin ? GetPendingRequestForMyGroup(GroupID) : [], GetGroupMemberList(GroupID)]);
    return [...waiting, ...members];
  }

  return usePagedList({ name: `people of group ${GroupID}`, row: GroupMember, key: 'UserID', ask, isOnePage: true });
}
