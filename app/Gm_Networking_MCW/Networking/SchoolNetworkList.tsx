/*
 * Feeds the school network question to a searched list and draws each person found as a row. An
 * empty network and a search without a match both offer an invitation, in different words.
 */
import { schoolNetwork } from '../../Gm_Networking_MCS/members';
import { SearchedList } from '../../ui/lists/SearchedList';
import { SchoolScene } from '../../ui/pictures/Scene';
import { InviteFriend, nobodyFound } from './InviteFriend';
import type { MemberEvents } from './MemberEvents';
import { SchoolNetworkRowItems } from './SchoolNetworkRowItems';

/**
 * InviteEvent is split off because the empty states need it; the remaining events go to every row
 * unchanged.
 */
export function SchoolNetworkList({ InviteEvent, ...events }: MemberEvents & { InviteEvent(): void }) {
  return (
    <SearchedList
      question={schoolNetwork}
      label="Search by name"
      empty={
        <InviteFriend Scene={SchoolScene} InviteEvent={InviteEvent}>
          You're the first from your school.
        </InviteFriend>
      }
      nothingFound={<InviteFriend InviteEvent={InviteEvent}>{nobodyFound}</InviteFriend>}
    >
      {(person, typed) => <SchoolNetworkRowItems key={person.UserID} SchoolListCurrent={person} typed={typed} {...events} />}
    </SearchedList>
  );
}
