import { closeNetwork } from '../../Gm_Networking_MCS/members';
import { SearchedList } from '../../ui/lists/SearchedList';
import { FriendsScene } from '../../ui/pictures/Scene';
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
