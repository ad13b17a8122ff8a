import { closeNetwork } from '../../Gm_Networking_MCS/members';
import { FriendsScene } from '../../ui/Scene';
import { SearchedList } from '../../ui/SearchedList';
import { CloseNetworkRowItems } from './CloseNetworkRowItems';
import { FirstConnection } from './FirstConnection';
import { nobodyFound } from './InviteFriend';
import type { MemberEvents } from './MemberEvents';

export function CloseNetworkList({ SchoolNetworkEvent, ...events }: MemberEvents & { SchoolNetworkEvent(): void }) {
  return (
    <SearchedList
      question={closeNetwork}
      label="Search by name"
      empty={<FirstConnection Scene={FriendsScene} SchoolNetworkEvent={SchoolNetworkEvent} />}
      nothingFound={nobodyFound}
      isShown={({ IsClose }) => IsClose}
    >
      {(person, typed) => <CloseNetworkRowItems key={person.UserID} SchoolListCurrent={person} typed={typed} {...events} />}
    </SearchedList>
  );
}
