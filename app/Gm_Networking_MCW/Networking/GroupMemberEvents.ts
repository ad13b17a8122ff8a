import type { GroupMember } from '../../Gm_Networking_MCS/groupMembers';

export interface GroupMemberEvents {
  MemberEvent(person: GroupMember): void;
  OpenChatMessageEvent(person: GroupMember): Promise<void>;
}
