/*
 * Says which subjects mentors can advise on and who has asked whom. Subjects come from three
 * sides: a mentor's sector, the working life that everybody shares, and a separate list for Mira.
 * The mentorships then use the same subjects, seen from Mira as mentor and as mentee.
 */
import type { MentorshipState } from '../../../app/Gm_Mentoring_IS/mentoring';
import type { Choices } from './choices';

/**
 * One entry of the `Expertise` choices, so a subject that isn't offered there fails to compile.
 */
type Subject = Choices['Expertise'][number];

/** What mentors from each sector know about, in addition to the subjects that everybody learns at work. */
export const subjectsOfSector: Partial<Record<Choices['EmpSector'][number], Subject[]>> = {
  'Architecture and design': ['Arts and design', 'Founding a company'],
  'Arts and culture': ['Arts and design', 'Applications'],
  'Aviation and space': ['Engineering'],
  'Banking and finance': ['Finance', 'Applications'],
  'Charity and development': ['Volunteering', 'Moving abroad'],
  Construction: ['Engineering'],
  Consulting: ['Presentations', 'Applications'],
  Education: ['Teaching', 'Choosing a course'],
  Energy: ['Engineering'],
  Environment: ['Field work', 'Volunteering'],
  'Film and music': ['Arts and design'],
  Government: ['Public service', 'Moving abroad'],
  'Health care': ['Health care', 'Choosing a course'],
  'Information technology': ['Software', 'Applications'],
  Law: ['Law', 'Writing'],
  Manufacturing: ['Engineering'],
  Marketing: ['Marketing', 'Presentations'],
  'Media and publishing': ['Writing', 'Applications'],
  Pharmaceuticals: ['Health care', 'Research'],
  Research: ['Research', 'Scholarships', 'Writing a thesis'],
  Retail: ['Founding a company'],
  Sport: ['Leading a team'],
};

/**
 * Overlaps with `subjectsOfSector`: 'Leading a team' is also under Sport, so joining the two lists
 * gives it twice.
 */
export const subjectsOfEverybody: Subject[] = ['First job', 'Career change', 'Leading a team', 'Moving abroad', 'Work and family'];

/**
 * Covers everything that `menteesOfMira` ask about; without 'Writing a thesis', for example, one
 * of them would have a subject she doesn't offer.
 */
export const subjectsOfMira: Subject[] = ['Marine science', 'Field work', 'First job', 'Applications', 'Choosing a course', 'Writing a thesis'];

/**
 * Serves both directions: `with` is the mentee in `menteesOfMira` and the mentor in
 * `mentorsOfMira`.
 */
interface Mentorship {
  with: string;
  state: MentorshipState;
  daysAgo: number;
  subjects: Subject[];
}

/** Members who have asked Mira for advice. */
export const menteesOfMira: Mentorship[] = [
  { with: 'Ben Tanaka', state: 'asked', daysAgo: 0.2, subjects: ['First job', 'Applications'] },
  { with: 'Faith Njoroge', state: 'accepted', daysAgo: 12, subjects: ['Marine science', 'Field work'] },
  { with: 'Tobias Ziegler', state: 'accepted', daysAgo: 40, subjects: ['Choosing a course'] },
  { with: 'Meera Gupta', state: 'ended', daysAgo: 75, subjects: ['Writing a thesis'] },
];

/** Mentors whom Mira has asked for advice. */
export const mentorsOfMira: Mentorship[] = [{ with: 'Elif Kaya', state: 'asked', daysAgo: 2, subjects: ['Scholarships'] }];
