import { ChevronRight } from 'lucide-react';
import { type Among, peopleAmong } from '../../Gm_Networking_MCS/members';
import type { Person } from '../../Gm_Networking_MCS/people';
import { useMember } from '../../Gm_Profile_MCS/member';
import { useList } from '../../runtime/questions/list';
import { Card } from '../../ui/frames/Card';
import { LongList } from '../../ui/lists/LongList';
import { NothingHere } from '../../ui/lists/NothingHere';
import { StatedList } from '../../ui/lists/StatedList';
import { FriendsScene } from '../../ui/pictures/Scene';
import { Connection } from './Connection';
import styles from './FoundPeople.module.css';
import { InviteFriend, nobodyFound } from './InviteFriend';
import { PersonRow } from './PersonRow';
import { useOwnYearAndCountry } from './useOwnYearAndCountry';

interface FoundPeopleProps {
  searchText: string;
  among?: Among;
  MemberDetailsEvent(person: Person): void;
  InviteEvent(): void;
  /** Repeats the search among all members. */
  EverybodyEvent?(): void;
  /** Lets members add their country, without which they can't search nearby. */
  CountryEvent?(): void;
  /** Opens the whole list. If it is set, only the first results are shown here. */
  ViewAllEvent?(): void;
}

const few = 8;

const nobodyAmong = ({ year, country }: ReturnType<typeof useOwnYearAndCountry>): Record<Exclude<Among, ''>, string> => ({
  network: 'No one by that name in your network.',
  school: 'No one by that name at your school.',
  group: 'No one by that name in your groups.',
  batch: `No one by that name in ${year}.`,
  location: `No one by that name in ${country}.`,
});

/** Members whose names match the search text. */
export function FoundPeople({ searchText, among = '', MemberDetailsEvent, InviteEvent, EverybodyEvent, CountryEvent, ViewAllEvent }: FoundPeopleProps) {
  const member = useMember();
  const nobody = nobodyAmong(useOwnYearAndCountry());
  const isPlaceless = among === 'location' && member?.countryID === 0;
  return (
    <StatedList
      list={useList(peopleAmong(among), searchText)}
      empty={
        isPlaceless ? (
          <NothingHere Scene={FriendsScene} action="Add your country" onAction={CountryEvent}>
            Add your country to find people near you.
          </NothingHere>
        ) : among ? (
          <NothingHere Scene={FriendsScene} action="Search everyone" onAction={EverybodyEvent}>
            {nobody[among]}
          </NothingHere>
        ) : (
          <InviteFriend Scene={FriendsScene} InviteEvent={InviteEvent}>
            {nobodyFound}
          </InviteFriend>
        )
      }
      searchText={searchText}
    >
      {(rows) => (
        <Card isPadded={false}>
          <LongList rows={ViewAllEvent ? rows.slice(0, few) : rows}>
            {(person) => (
              <PersonRow
                key={person.UserID}
                person={person}
                typed={searchText}
                hasSchool
                hasCloseSign
                onClick={() => MemberDetailsEvent(person)}
                action={<Connection person={person} />}
              />
            )}
          </LongList>
          {ViewAllEvent && rows.length > few && (
            <button type="button" className={styles.all} onClick={ViewAllEvent}>
              View All Results of "{searchText}"
              <ChevronRight size={20} aria-hidden="true" />
            </button>
          )}
        </Card>
      )}
    </StatedList>
  );
}
