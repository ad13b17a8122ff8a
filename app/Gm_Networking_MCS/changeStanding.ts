import { AllGroupListItem } from '../Gm_Networking_IS/groups';
import { changeRows } from '../runtime/questions/changeRows';
import { renewLists } from '../runtime/questions/renew';
import { GroupMember } from './groupMembers';
import {
  AcceptGroupRequest,
  BlockGroup,
  CancelpendingRequest,
  CreateGroup,
  DeleteGroup,
  type Group,
  type GroupForm,
  IqnoreGroupRequest,
  JoinGroupRequest,
  LeaveGroupRequest,
  UpdateGroupDetails,
} from './groups';

type Change = (group: Group) => Group | undefined;

const outside = { IsMember: false, IsPending: false, IsInvited: false, isClose: false };

/** Every list shows at once what a tap does, and the former state when the server refuses. */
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

/** Accepts the group's invitation; without one, asks its administrator to be let in. */
export async function join(group: Group): Promise<void> {
  if (!group.IsInvited) return change(group, asked, JoinGroupRequest);
  await change(group, entered(group), AcceptGroupRequest);
  void renewLists(GroupMember);
}

export const decline = (group: Group) => change(group, left, IqnoreGroupRequest);
export const cancelRequest = (group: Group) => change(group, left, CancelpendingRequest);
export const leave = (group: Group) => change(group, (row) => left({ ...row, TOTALMEMBERS: group.TOTALMEMBERS - 1 }), LeaveGroupRequest);
export const block = (group: Group) => change(group, gone, BlockGroup);
export const disband = (group: Group) => change(group, gone, DeleteGroup);

export async function create(form: GroupForm): Promise<void> {
  await CreateGroup(form);
  await renewLists(AllGroupListItem);
}

export function edit(group: Group, form: GroupForm): Promise<void> {
  const edited = { GroupName: form.Name, AboutGroup: form.Aboutgroup, Isopen: form.IsOpen, IMG: form.Imgbase64 || group.IMG };
  return change(
    group,
    (row) => ({ ...row, ...edited }),
    (GroupID) => UpdateGroupDetails(GroupID, form),
  );
}

/** The administrator's answer to somebody who has asked to join. */
function answer(person: GroupMember, become: GroupMember | undefined, write: () => Promise<void>): Promise<void> {
  return changeRows(GroupMember, (row) => (row.GroupID === person.GroupID && row.UserID === person.UserID ? become : row), write);
}

export async function letIn(person: GroupMember, group: Group): Promise<void> {
  const accept = (GroupID: number) => answer(person, { ...person, IsWaiting: false }, () => AcceptGroupRequest(GroupID, person.UserID));
  await change(group, sized(group.TOTALMEMBERS + 1), accept);
  void renewLists(GroupMember);
}

export const turnAway = (person: GroupMember) => answer(person, undefined, () => IqnoreGroupRequest(person.GroupID, person.UserID));
/** Takes back the invitation or ends the membership. */
export const takeOut = (person: GroupMember) => answer(person, undefined, () => LeaveGroupRequest(person.GroupID, person.UserID));
