import type { Person } from '../../Gm_Networking_MCS/people';
import { FoundPeople } from './FoundPeople';

interface SearchGradumResultProps {
  SearchDetail: string;
  MemberDetailsEvent(person: Person): void;
  InviteEvent(): void;
}

/** Everybody whom a search finds. */
export function SearchGradumResult({ SearchDetail, ...events }: SearchGradumResultProps) {
  return <FoundPeople sought={SearchDetail.trim()} {...events} />;
}
