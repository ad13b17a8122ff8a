import type { Person } from '../../Gm_Networking_MCS/people';
import { FoundPeople } from './FoundPeople';

interface SearchGradumResultProps {
  SearchDetail: string;
  MemberDetailsEvent(person: Person): void;
}

/** Everybody whom a search finds. */
export function SearchGradumResult({ SearchDetail, MemberDetailsEvent }: SearchGradumResultProps) {
  return <FoundPeople sought={SearchDetail.trim()} MemberDetailsEvent={MemberDetailsEvent} />;
}
