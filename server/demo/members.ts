import { aboutMeWriter } from './aboutMe';
import { characters, mira } from './content/cast';
import { type Life, liveFrom } from './lives';
import { fullName, inventor, type Person, personOf } from './people';
import { type Random, randomFrom } from './random';

export type Member = Person & Life & { about: string };

const invented = 352;

/** Ids are positions in the list of members, counted from 1. */
export const miraId = 1;
export const miraUserName = 'mira@gradum.example';

/** Always creates the same people. Mira comes first. The other characters come last, because lists start with the newest members. */
export function inventMembers(): Member[] {
  const random = randomFrom(2016);
  const invent = inventor(random);
  const writeAboutMe = aboutMeWriter(random);
  return [
    { ...playedBy(mira, random), userName: miraUserName },
    ...Array.from({ length: invented }, () => {
      const person = invent();
      const life = liveFrom(person, random);
      return { ...person, ...life, about: writeAboutMe(person, life) };
    }),
    ...characters.map((character) => playedBy(character, random)).reverse(),
  ];
}

/** 0 if nobody has that name. */
export const idOf = (members: Member[], name: string) => members.findIndex((member) => fullName(member) === name) + 1;

function playedBy(character: typeof mira, random: Random): Member {
  const { title, learns = title, about } = character;
  const person = personOf(character);
  return { ...person, ...liveFrom(person, random, learns), title, about };
}
