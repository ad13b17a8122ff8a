import type { ReactElement, ReactNode } from 'react';
import type { Mentorship } from '../../Gm_Mentoring_MCS/mentoring';
import type { SearchableQuestion } from '../../runtime/questions/list';
import { SearchedList } from '../../ui/lists/SearchedList';

export interface MentorshipEvents {
  OpenMentorChatEvent(other: Mentorship): Promise<void>;
  MemberEvent(other: Mentorship): void;
}

interface MentorListProps {
  people: SearchableQuestion<Mentorship>;
  /** Shown if the list is empty. */
  empty: ReactNode;
  /** Hides people who don't belong in this list. */
  isShown?(person: Mentorship): boolean;
  /** Splits the rows into cards. */
  partsOf?(people: Mentorship[]): Mentorship[][];
  children(person: Mentorship, typed: string): ReactElement;
}

/** Mentors or mentees, with a search in everything that a row shows. */
export const MentorList = ({ people, ...list }: MentorListProps) => (
  <SearchedList
    question={people}
    label="Search by name, school or subject"
    nothingFound="No one matches that. Try a name, a school or a subject."
    rowHeight={160}
    {...list}
  />
);
