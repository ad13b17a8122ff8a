/*
 * Invents a plausible course of life from the year a person left school. It picks a career, lets
 * the person study for it if it has a subject, and fills the years from then until retirement or
 * the present with jobs. Studies and jobs are built oldest first but put at the front of their
 * lists, so index 0 is the newest, and the code relies on that. An end year of 0 marks whatever is
 * still going on. Nothing is stored here, and the order of draws from the caller's generator
 * shapes the result.
 */
import { type Career, fields, sideJobs } from './content/careers';
import type { Choices } from './content/choices';
import { schools } from './content/schools';
import { universitiesOfCountry } from './content/universities';
import { type Person, presentYear } from './people';
import { dealer, type Random } from './random';

type Choice<List extends keyof Choices> = Choices[List][number];

interface Lasting {
  from: number;
  /** 0 if it is still going on. */
  until: number;
}

interface Study extends Lasting {
  university: string;
  qualification: Choice<'Qualification'>;
  subject: string;
}

interface Job extends Lasting {
  title: string;
  employer: string;
  sector: Choice<'EmpSector'>;
  type: Choice<'EmpType'>;
}

export interface Life {
  title: string;
  status: Choice<'EmpStatus'>;
  career: Career;
  /** Newest first. */
  studies: Study[];
  /** Newest first. */
  jobs: Job[];
}

/**
 * One entry for each career, with its field's sector. Employers named by the career itself replace
 * those of the field.
 */
const callings = fields.flatMap(({ careers, sector, employers }) => careers.map((career) => ({ sector, employers: career.employers ?? employers, career })));
type Calling = (typeof callings)[number];

/**
 * Counted from leaving school, not from the first job: the class of 1970 retires in 2015.
 */
const workingYears = 45;

/** Invents a person's studies, jobs and possibly retirement. Without a title, the career is chosen at random. */
export function liveFrom(person: Person, random: Random, title?: string): Life {
  // A title that matches no career is treated like a missing one.
  const calling = callings.find(({ career }) => career.title === title) ?? callingFor(presentYear - person.year, random);
  const { career } = calling;
  const studies = career.subject ? study(career.subject, calling.sector, person, random) : [];
  // Only the newest study can be unfinished. Such a person is a student whatever the career, which
  // is still returned.
  if (studies[0]?.until === 0) return { title: 'Student', status: 'Studying', career, studies, jobs: random.chance(0.4) ? [sideJob(random)] : [] };

  const retired = person.year + workingYears;
  // Work begins when the last study ends, or in the year of leaving school if there was none.
  const jobs = work(calling, studies[0]?.until ?? person.year, retired, random);
  if (retired < presentYear) return { title: `Retired ${midSentence(career.title)}`, status: 'Retired', career, studies, jobs };
  return { title: career.title, status: jobs[0]!.type === 'Freelance' ? 'Self-employed' : 'Employed', career, studies, jobs };
}

/**
 * Draws again while a senior career meets somebody less than 15 years out of school. This ends
 * only because some careers are not senior.
 */
function callingFor(yearsSinceSchool: number, random: Random): Calling {
  const calling = random.pick(callings);
  return calling.career.isSenior && yearsSinceSchool < 15 ? callingFor(yearsSinceSchool, random) : calling;
}

function study(subject: string, sector: Job['sector'], person: Person, random: Random): Study[] {
  const universities = universitiesFor(person, random);
  const isLong = /Medicine|Dentistry/.test(subject);
  // Medicine itself leads to a doctor's degree. Other subjects that contain "Medicine" or
  // "Dentistry" also take five years but end with a bachelor's degree.
  const steps: [Study['qualification'], years: number][] = [[subject === 'Medicine' ? 'Doctor of Medicine' : "Bachelor's degree", isLong ? 5 : 3]];
  // Researchers get a master's degree in any case unless the first degree was a long one, and then
  // a doctorate.
  if (!isLong && (sector === 'Research' || random.chance(0.4))) steps.push(["Master's degree", random.whole(1, 3)]);
  if (sector === 'Research') steps.push(['Doctorate', 4]);

  const studies: Study[] = [];
  let from = person.year + random.whole(0, 2);
  for (const [qualification, years] of steps) {
    // The first degree is added in any case, later ones only if they would have begun before the
    // present year.
    if (studies.length && from >= presentYear) break;
    const until = from + years;
    // A study that ends in the present year counts as unfinished. The next one would start in that
    // year or later, so the loop then stops.
    studies.unshift({ university: random.pick(universities), qualification, subject, from, until: until < presentYear ? until : 0 });
    from = until;
  }
  return studies;
}

/** Students live in the city where they study. The others may have moved since. */
function universitiesFor({ year, schoolId, country, city }: Person, random: Random): string[] {
  const nearSchool = universitiesOfCountry[schools[schoolId - 1]!.country]!;
  const nearHome = universitiesOfCountry[country] ?? nearSchool;
  const inTown = nearHome.filter((name) => name === `University of ${city}`);
  const isRecent = presentYear - year < 5;
  // A single name is returned here, so every degree comes from the same university. Recent leavers
  // skip the draw.
  if (inTown.length && (isRecent || random.chance(0.4))) return inTown;
  return allRound(isRecent || random.chance(0.4) ? nearHome : nearSchool);
}

/** Leaves out specialised universities, such as colleges of music. */
function allRound(universities: string[]): string[] {
  // Keeps names that begin with "University of", except those of the Arts. If none is left, the
  // whole list is used, so that there is something to pick from.
  const found = universities.filter((name) => /^University of (?!the Arts)/.test(name));
  return found.length ? found : universities;
}

function work({ sector, employers, career }: Calling, from: number, retired: number, random: Random): Job[] {
  const nextEmployer = dealer(employers, random);
  const end = Math.min(retired, presentYear);
  const jobs: Job[] = [];
  let start = from;
  while (start < end) {
    // Later jobs may last longer: up to 9 years for the first, 12 for the second and 15 for the
    // third. The last one is cut off at retirement or left open.
    const until = start + random.whole(2, 9 + jobs.length * 3);
    const isLast = until >= end;
    // Only the last job can be freelance.
    const isFree = isLast && career.isFree && random.chance(0.5);
    jobs.unshift({
      title: career.title,
      employer: isFree ? 'Self-employed' : nextEmployer(),
      sector,
      type: isFree ? 'Freelance' : random.chance(0.85) ? 'Full-time' : random.pick(['Part-time', 'Fixed-term']),
      from: start,
      until: !isLast ? until : retired < presentYear ? retired : 0,
    });
    start = until;
  }
  // Keeps the four newest jobs, so the earliest one kept may start long after the studies ended.
  return jobs.slice(0, 4);
}

function sideJob(random: Random): Job {
  const [title, employer] = random.pick(sideJobs);
  return { title, employer, sector: 'Other', type: 'Part-time', from: presentYear - 1, until: 0 };
}

/** Puts a job title into lower case for the middle of a sentence, but keeps "UX". */
const midSentence = (title: string) => (/^[A-Z][a-z]/.test(title) ? title[0]!.toLowerCase() + title.slice(1) : title);
