/*
 * Shows the people found for a given text with no filter set, trimming the text first as the
 * search screen does.
 */
import type { Person } from '../../Gm_Networking_MCS/people';
import { FoundPeople } from './FoundPeople';

interface SearchGradumResultProps {
  SearchDetail: string;
  MemberDetailsEvent(person: Person): void;
  InviteEvent(): void;
}

/** All results of a search. */
export function SearchGradumResult({ SearchDetail, ...events }: SearchGradumResultProps) {
  return <FoundPeople searchText={SearchDetail.trim()} {...events} />;
}
