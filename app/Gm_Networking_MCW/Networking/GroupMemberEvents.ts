import type { Person } from '../../Gm_Networking_MCS/people';

export interface GroupMemberEvents {
  MemberEvent(person: Person): void;
  OpenChatMessageEvent(person: Person): Promise<void>;
}
