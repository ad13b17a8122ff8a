/*
 * Stores who offers advice as a mentor, and then the mentorships in which Mira takes part on
 * either side. Mira and the known mentors are added first and left out of the random selection, so
 * that nobody applies twice. All random draws come from one generator, so an extra draw early on
 * changes everything after it.
 */
import { subjectsToText } from '../../app/Gm_Mentoring_MCS/subjects';
import { run } from '../database';
import { menteesOfMira, mentorsOfMira, subjectsOfEverybody, subjectsOfMira, subjectsOfSector } from './content/mentoring';
import { daysAgo } from './dates';
import { idOf, type Member, miraId } from './members';
import { type Random, randomFrom } from './random';

/** Characters from the news who should appear as mentors. */
const knownMentors = ['Carla Fuentes', 'Daniel Novak', 'Elif Kaya', 'Samuel Reid'];

export function fillMentoring(members: Member[]): void {
  const random = randomFrom(19);
  addMentor(miraId, subjectsOfMira, 'approved', 200);
  const known = knownMentors.map((name) => idOf(members, name));
  for (const id of known) addMentor(id, subjectsOf(members[id - 1]!, random), 'approved', random.between(100, 300));
  applyAsMentors(members, [miraId, ...known], random);
  // Brings both lists into one shape, with Mira as the mentor in the first and as the mentee in
  // the second.
  const pairs = [
    ...menteesOfMira.map((mentorship) => ({ ...mentorship, MentorID: miraId, MenteeID: idOf(members, mentorship.with) })),
    ...mentorsOfMira.map((mentorship) => ({ ...mentorship, MentorID: idOf(members, mentorship.with), MenteeID: miraId })),
  ];
  for (const { MentorID, MenteeID, state, subjects, daysAgo: days } of pairs) {
    // Ended mentorships are first stored as accepted: the conversation is closed only when the state changes.
    run`
      INSERT INTO Mentorship (MentorID, MenteeID, State, Expertises, ChangedOn)
      VALUES (${MentorID}, ${MenteeID}, ${state === 'ended' ? 'accepted' : state}, ${subjectsToText(subjects)}, ${daysAgo(days)})`;
    // For a mentorship that has not ended, this writes the same state again.
    run`UPDATE Mentorship SET State = ${state} WHERE MentorID = ${MentorID} AND MenteeID = ${MenteeID}`;
  }
}

function applyAsMentors(members: Member[], known: number[], random: Random): void {
  const experienced = members.flatMap(({ status, year }, place) => (status === 'Employed' && year < 2015 && !known.includes(place + 1) ? [place + 1] : []));
  for (const [place, id] of random.shuffled(experienced).slice(0, 40).entries()) {
    // The first four are pending and applied 1, 3, 5 and 7 days ago. The fifth was refused after
    // applying 36 days ago, and the rest are approved, having applied 45 days ago or earlier.
    const status = place < 4 ? 'pending' : place === 4 ? 'refused' : 'approved';
    addMentor(id, subjectsOf(members[id - 1]!, random), status, place < 4 ? place * 2 + 1 : place * 9);
  }
}

/**
 * Combines the subjects of the newest job's sector with one or two general ones. Without a job
 * only the general ones remain, and the set drops duplicates.
 */
function subjectsOf({ jobs }: Member, random: Random): string[] {
  const sector = jobs[0]?.sector;
  const own = (sector && subjectsOfSector[sector]) ?? [];
  return [...new Set([...own, ...random.shuffled(subjectsOfEverybody).slice(0, random.whole(1, 2))])];
}

function addMentor(id: number, subjects: string[], status: 'pending' | 'approved' | 'refused', days: number): void {
  // Phone and summary are copied from the Member row, so the member must be stored first;
  // otherwise nothing is inserted. Decisions fall three days after the application, so decided
  // ones need more than three days.
  run`
    INSERT INTO Mentor (MemberID, Status, AppliedOn, DecidedOn, Phone, Summary, Expertises)
    SELECT ID, ${status}, ${daysAgo(days)}, ${status === 'pending' ? '' : daysAgo(days - 3)}, MobNo, AboutMe, ${subjectsToText(subjects)}
    FROM Member WHERE ID = ${id}`;
}
