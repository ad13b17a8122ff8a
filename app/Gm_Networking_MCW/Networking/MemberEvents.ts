import type { Person } from '../../Gm_Networking_MCS/people';

export interface MemberEvents {
  ListOnclickEvent(person: Person): void;
  ShowPopupEvent(person: Person): void;
}
