import type { Parting } from '../Gm_Networking_IS/parting';
import { ReportedUserListItem } from '../Gm_Profile_IS/privacy';
import { GET_Blocked_User_ByUserID, POST_UnblockUser_ByUserID, reportedMembers } from '../Gm_Profile_MCS/privacy';
import { changeRows } from '../runtime/deeds/changeRows';
import type { SearchableQuestion } from '../runtime/questions/list';
import { renewRows } from '../runtime/questions/renew';
import { record, type Value } from '../runtime/records/record';
import { AcceptFriendRequest, AddCloseNetwork, BlockUser, GetMemberProfile, IgnoreFriendRequest } from './members';
import { MemberProfile, Person } from './people';

type Relation = Pick<Person, 'IsClose' | 'IsPending' | 'IsAsked'>;

const strangers: Relation = { IsClose: false, IsPending: false, IsAsked: false };
const connected: Relation = { ...strangers, IsClose: true };
const asked: Relation = { ...strangers, IsPending: true };

/** Shows a change in every list and profile at once, and undoes it if the server refuses. */
async function change({ UserID }: Person, relation: Relation | undefined, write: (UserID: number) => Promise<void>): Promise<void> {
  const changed = <Row extends Person>(row: Row) => (row.UserID === UserID ? relation && { ...row, ...relation } : row);
  await changeRows(Person, changed, () => changeRows(MemberProfile, changed, () => write(UserID)));
}

/** Asks somebody to connect. Returns true if the two are connected right away, because the other person had already asked. */
export async function connect(person: Person): Promise<boolean> {
  await change(person, person.IsAsked ? connected : asked, AddCloseNetwork);
  // The request has been sent even if this question fails.
  const isConnected = person.IsAsked || !!(await GetMemberProfile(person.UserID).catch(() => undefined))?.IsClose;
  if (isConnected && !person.IsAsked) await change(person, connected, async () => {});
  return isConnected;
}

export const acceptMember = (person: Person) => change(person, connected, AcceptFriendRequest);
const partBy = (act: Parting) => (person: Person) => change(person, strangers, (UserID) => IgnoreFriendRequest(UserID, act));
export const withdrawRequest = partBy('withdraw');
export const declineMember = partBy('decline');

const leave = partBy('leave');

export async function disconnect(person: Person): Promise<void> {
  await leave(person);
  void renewShortened();
}

export async function blockMember(person: Person): Promise<void> {
  await change(person, undefined, BlockUser);
  void renewShortened();
}

/** The server counts the pages of a search from its first result. Without a reload, the next page would skip a member. */
const renewShortened = () => renewRows(Person);

/** A row in the list of blocked members. It has a record of its own because somebody can also be in the list of reported members, and must stay there. */
const BlockedMember = record('BlockedMember', ReportedUserListItem.fields);
export type BlockedMember = Value<typeof BlockedMember>;

export const blockedMembers: SearchableQuestion<BlockedMember> = {
  ...reportedMembers,
  name: 'blocked members',
  row: BlockedMember,
  ask: GET_Blocked_User_ByUserID,
};

/** Removes the member from the blocked list. They appear in the other lists when those are next opened. */
export async function unblockMember({ UserID }: { UserID: number }): Promise<void> {
  await changeRows(
    BlockedMember,
    (member) => (member.UserID === UserID ? undefined : member),
    () => POST_UnblockUser_ByUserID(UserID),
  );
}
