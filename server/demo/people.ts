import { characters, mira } from './content/cast';
import { citiesOfCountry } from './content/cities';
import { peoples } from './content/names';
import { schools } from './content/schools';
import type { Look } from './portrait';
import type { Random } from './random';

export interface Person {
  firstName: string;
  lastName: string;
  look: Look;
  userName: string;
  /** The position in the list of schools, counted from 1. */
  schoolId: number;
  /** The year in which the person left school. */
  year: number;
  /** ISO code. */
  country: string;
  city: string;
}

export const fullName = ({ firstName, lastName }: Pick<Person, 'firstName' | 'lastName'>) => `${firstName} ${lastName}`;

/** The year in which the demo members' lives are set. */
export const presentYear = 2026;

/** Harbour View is Mira's school, so it has more members than the others. */
const schoolsByShare = schools.flatMap(({ shortName }, place) => Array<number>(shortName === mira.school ? 9 : 3).fill(place + 1));
const schoolOfMira = idOfSchool(mira.school);
const peoplesByShare = peoples.flatMap((people) => Array<typeof people>(people.share).fill(people));

/** Returns a function that invents a new person each time. No two have the same name. */
export function inventor(random: Random): () => Person {
  const taken = new Set([mira, ...characters].map(fullName));
  let others = 0;
  /** One in five pupils of the other schools, fifty in all, finish at Harbour View. That gives Mira 146 schoolmates. */
  const lastSchoolOf = (schoolId: number) => {
    if (schoolId !== schoolOfMira) others += 1;
    return others < 250 && others % 5 === 4 ? schoolOfMira : schoolId;
  };
  return () => {
    const people = random.pick(peoplesByShare);
    const isWoman = random.chance(0.5);
    const isCovered = random.chance((isWoman ? people.headscarves : people.turbans) ?? 0);
    const [firstNames, look]: [string, Look] = isWoman ? [people.women, isCovered ? 'headscarf' : 'woman'] : [people.men, isCovered ? 'turban' : 'man'];
    const newName = () => [random.pick(firstNames.split(' ')), random.pick(people.families.split(' '))] as const;
    let name = newName();
    while (taken.has(name.join(' '))) name = newName();
    taken.add(name.join(' '));

    const schoolId = random.pick(schoolsByShare);
    const country = random.chance(0.45) ? schools[schoolId - 1]!.country : random.pick(people.countries.split(' '));
    const [firstName, lastName] = name;
    const year = yearOf(schoolId, random);
    return { firstName, lastName, look, userName: userNameOf(...name), schoolId: lastSchoolOf(schoolId), year, country, city: cityOf(country, random) };
  };
}

export function personOf({ firstName, lastName, look, school, year, country, city }: typeof mira): Person {
  return { firstName, lastName, look, userName: userNameOf(firstName, lastName), schoolId: idOfSchool(school), year, country, city };
}

function idOfSchool(name: string): number {
  return schools.findIndex(({ shortName }) => shortName === name) + 1;
}

/** Most members are young. A quarter of those from Harbour View left in the same year as Mira. */
function yearOf(schoolId: number, random: Random): number {
  if (schools[schoolId - 1]!.shortName === mira.school && random.chance(0.25)) return mira.year;
  return presentYear - 1 - Math.floor(52 * random.between(0, 1) ** 1.45);
}

/** Most people live in one of the best-known cities, which come first in the list. */
const cityOf = (country: string, random: Random) => random.pick(citiesOfCountry[country]!.split(', ').slice(0, country === 'GB' ? 20 : 5));

const plainLetters: Record<string, string> = { ø: 'o', ł: 'l', ı: 'i' };

function userNameOf(...names: string[]): string {
  const plain = names.map((name) =>
    name
      .toLowerCase()
      .normalize('NFD')
      .replace(/[øłı]/g, (letter) => plainLetters[letter]!)
      .replace(/[^a-z]/g, ''),
  );
  return `${plain.join('.')}@mail.example`;
}
