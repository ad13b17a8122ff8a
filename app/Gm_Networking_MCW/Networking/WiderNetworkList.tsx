/*
 * Runs the wider network question through a searched list, with rows that name the school as well.
 * Nobody at all and nobody found are told apart, and both invite a friend.
 */
import { widerNetwork } from '../../Gm_Networking_MCS/members';
import { SearchedList } from '../../ui/lists/SearchedList';
import { FriendsScene } from '../../ui/pictures/Scene';
import { InviteFriend, nobodyFound } from './InviteFriend';
import type { MemberEvents } from './MemberEvents';
import { WiderNetworkRowItems } from './WiderNetworkRowItems';

/**
 * The rows get every event but InviteEvent, which belongs to the two empty states.
 */
export function WiderNetworkList({ InviteEvent, ...events }: MemberEvents & { InviteEvent(): void }) {
  return (
    <SearchedList
      question={widerNetwork}
      label="Search by name"
      empty={
        <InviteFriend Scene={FriendsScene} InviteEvent={InviteEvent}>
          You're the first one here.
        </InviteFriend>
      }
      nothingFound={<InviteFriend InviteEvent={InviteEvent}>{nobodyFound}</InviteFriend>}
    >
      {(person, typed) => <WiderNetworkRowItems key={person.UserID} SchoolListCurrent={person} typed={typed} {...events} />}
    </SearchedList>
  );
}
