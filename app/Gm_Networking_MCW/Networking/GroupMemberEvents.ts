import type { GroupMember } from '../../Gm_Networking_MCS/groupMembers';

export interface GroupMemberEvents {
  MemberEvent(person: GroupMember): void;
  /** None where nobody can be written to from here. */
  OpenChatMessageEvent?(person: GroupMember): Promise<void>;
}
