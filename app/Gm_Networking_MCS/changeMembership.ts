import { AllGroupListItem } from '../Gm_Networking_IS/groups';
import { changeRows } from '../runtime/deeds/changeRows';
import type { DeedOptions } from '../runtime/deeds/deeds';
import { renewLists } from '../runtime/questions/renew';
import { GroupMember } from './groupMembers';
import {
  AcceptGroupRequest,
  BlockGroup,
  CancelpendingRequest,
  CreateGroup,
  DeleteGroup,
  GetGroup,
  type Group,
  type GroupChanges,
  type GroupForm,
  IqnoreGroupRequest,
  JoinGroupRequest,
  LeaveGroupRequest,
  UpdateGroupDetails,
} from './groups';

type Change = (group: Group) => Group | undefined;

const outside = { IsMember: false, IsPending: false, IsInvited: false, isClose: false };

/** Shows a change in every list at once, and undoes it if the server refuses. */
async function change({ GroupID }: Pick<Group, 'GroupID'>, become: Change, write: (GroupID: number) => Promise<void>): Promise<void> {
  await changeRows(
    AllGroupListItem,
    (group) => (group.GroupID === GroupID ? become(group) : group),
    () => write(GroupID),
  );
}

const sized = (TOTALMEMBERS: number) => (group: Group) => ({ ...group, TOTALMEMBERS });
const entered =
  ({ TOTALMEMBERS }: Group) =>
  (group: Group) => ({ ...group, ...outside, IsMember: true, TOTALMEMBERS: TOTALMEMBERS + 1 });
const asked: Change = (group) => ({ ...group, ...outside, IsPending: true });
const left: Change = (group) => ({ ...group, ...outside, isClose: group.Isopen });
const gone: Change = () => undefined;

/**
 * Accepts the group's invitation or, without one, asks to join. Returns whether the member is now in the group: there may have
 * been an invitation that the phone didn't know about yet.
 */
export async function joinGroup(group: Group): Promise<boolean> {
  await (group.IsInvited ? change(group, entered(group), AcceptGroupRequest) : change(group, asked, JoinGroupRequest));
  // The request has been sent even if this question fails.
  const isMember = group.IsInvited || !!(await GetGroup(group.GroupID).catch(() => []))[0]?.IsMember;
  if (isMember && !group.IsInvited) await change(group, entered(group), async () => {});
  if (isMember) void renewLists(GroupMember);
  return isMember;
}

export const declineGroup = (group: Group) => change(group, left, IqnoreGroupRequest);
export const cancelGroupRequest = (group: Group) => change(group, left, CancelpendingRequest);
export const leaveGroup = (group: Group) => change(group, (row) => left({ ...row, TOTALMEMBERS: group.TOTALMEMBERS - 1 }), LeaveGroupRequest);
export const blockGroup = (group: Group) => change(group, gone, BlockGroup);
export const disbandGroup = (group: Group) => change(group, gone, DeleteGroup);

export async function createGroup(form: GroupForm, deed: DeedOptions): Promise<void> {
  await CreateGroup(form, deed);
  // If this waited for the lists, the form would keep the new group as a draft until then.
  void renewLists(AllGroupListItem);
}

/** Changes the group and removes members, or does neither if the server refuses. */
export async function editGroup(group: Group, changes: GroupChanges, deed: DeedOptions): Promise<void> {
  const { Name, Aboutgroup, IsOpen, Imgbase64, RemoveMemberList } = changes;
  const isRemoved = ({ GroupID, UserID }: GroupMember) => GroupID === group.GroupID && RemoveMemberList.includes(UserID);
  await change(
    group,
    (row) => ({ ...row, GroupName: Name ?? row.GroupName, AboutGroup: Aboutgroup ?? row.AboutGroup, Isopen: IsOpen ?? row.Isopen, IMG: Imgbase64 || row.IMG }),
    (GroupID) =>
      changeRows(
        GroupMember,
        (row) => (isRemoved(row) ? undefined : row),
        () => UpdateGroupDetails(GroupID, changes, deed),
      ),
  );
  // For the new number of members, and for people who have just been invited.
  void renewLists(AllGroupListItem);
  void renewLists(GroupMember);
}

/** Shows what the administrator has decided about a person: `become` is their new row in the lists, or `undefined` to remove it. */
function answer(person: GroupMember, become: GroupMember | undefined, write: () => Promise<void>): Promise<void> {
  return changeRows(GroupMember, (row) => (row.GroupID === person.GroupID && row.UserID === person.UserID ? become : row), write);
}

export async function letIn(person: GroupMember, group: Group): Promise<void> {
  const accept = (GroupID: number) => answer(person, { ...person, IsWaiting: false }, () => AcceptGroupRequest(GroupID, person.UserID));
  await change(group, sized(group.TOTALMEMBERS + 1), accept);
  void renewLists(GroupMember);
}

export const turnAway = (person: GroupMember) => answer(person, undefined, () => IqnoreGroupRequest(person.GroupID, person.UserID));
