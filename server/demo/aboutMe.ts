import { freeTime, memories, parenthood, wishes } from './content/aboutMe';
import { type Career, retiredWords, studentWords } from './content/careers';
import { schools } from './content/schools';
import type { Life } from './lives';
import type { Person } from './people';
import { dealer, type Random } from './random';

/** Returns a function that writes varied "About me" texts. For a few members, it returns an empty text. */
export function aboutMeWriter(random: Random): (person: Person, life: Life) => string {
  const ofFreeTime = dealer(freeTime, random);
  const ofParenthood = dealer(parenthood, random);
  const ofSchool = dealer(memories, random);
  const wish = dealer(wishes, random);
  const ofStudies = dealer(studentWords, random);
  const ofPension = dealer(retiredWords, random);
  const ofCareer = new Map<Career, () => string>();
  const ofWork = (career: Career) => {
    if (!ofCareer.has(career)) ofCareer.set(career, dealer(career.words, random));
    return ofCareer.get(career)!();
  };

  return (person, { status, career }) => {
    if (random.chance(0.06)) return '';
    const isWorking = status !== 'Studying' && status !== 'Retired';
    const sentences = [isWorking ? ofWork(career) : status === 'Retired' ? ofPension() : ofStudies()];
    if (random.chance(0.55)) sentences.push(ofFreeTime());
    else if (isWorking && person.year > 1992 && person.year < 2012 && random.chance(0.4)) sentences.push(ofParenthood());
    if (random.chance(0.18)) sentences.push(ofSchool());
    else if (isWorking && random.chance(0.22)) sentences.push(wish());
    return inWordsOf(person, sentences.join(' '), career.subject);
  };
}

/** Replaces the placeholders with the person's own school, city and subject. */
export function inWordsOf({ schoolId, city }: Person, text: string, subject = ''): string {
  const own: Record<string, string> = { school: schools[schoolId - 1]!.name, city, subject };
  return text.replace(/\{(\w+)\}/g, (_, name: string) => own[name]!);
}
