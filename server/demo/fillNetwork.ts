/*
 * Creates connections and open requests between members. Each relation is stored as two rows, one
 * from either side, so that looking up a single MemberID finds it. Mira's friends are chosen by
 * rank to reach a fixed number, while all other pairs are left to chance. People with an open
 * request to or from Mira are kept out of her friends, so that no pair is both connected and
 * asking.
 */
import { run } from '../database';
import { chats } from './content/chats';
import { daysAgo } from './dates';
import { idOf, type Member, miraId } from './members';
import { fullName } from './people';
import { type Random, randomFrom } from './random';

const friendsOfMira = 52;
/** Members who have asked Mira to connect, newest request last. */
const askingMira = ['Ben Tanaka', 'Daniel Novak', 'Amara Osei'];
const askedByMira = ['Lucas Meyer', 'Elif Kaya'];
const knownToMira = chats.filter(({ isMentoring }) => !isMentoring).map((chat) => chat.with);
/** How many days ago they accepted Mira's request, newest last. */
export const newestFriends: Record<string, number> = { 'Farid Haddad': 17, 'Carla Fuentes': 2.4 };

/** Connects the members with each other. */
export function fillNetwork(members: Member[]): void {
  const random = randomFrom(16);
  connect(members, random);
  exchangeRequests(members);
}

function connect(members: Member[], random: Random): void {
  // Unless given, the date falls after the later of the two joined: with 100 members, ids 10 and
  // 40 connect at most 300 days ago, and member 40 joined 304 days ago.
  const connectTwo = (one: number, other: number, days = random.between(1, 60 + (members.length - Math.max(one, other)) * 4)) => {
    const ConnectedOn = daysAgo(days);
    run`
      INSERT INTO Relation (MemberID, OtherID, State, ChangedOn)
      VALUES (${one}, ${other}, 'connected', ${ConnectedOn}), (${other}, ${one}, 'connected', ${ConnectedOn})`;
  };
  for (const id of idsOfMirasFriends(members, random)) connectTwo(miraId, id, newestFriends[fullName(members[id - 1]!)] ?? random.between(20, 400));
  // Starts after Mira, whose connections are complete, and visits each remaining pair once. This
  // counts on nobody having a lower id than hers.
  for (let one = miraId + 1; one <= members.length; one += 1) {
    for (let other = one + 1; other <= members.length; other += 1) {
      if (random.chance(closeness(members[one - 1]!, members[other - 1]!))) connectTwo(one, other);
    }
  }
}

/** How likely two members are to be connected, from 0 to 1. */
function closeness(one: Member, other: Member): number {
  if (one.schoolId !== other.schoolId) return 0.03;
  const years = Math.abs(one.year - other.year);
  return years <= 1 ? 0.8 : years <= 4 ? 0.3 : 0.08;
}

function idsOfMirasFriends(members: Member[], random: Random): number[] {
  const mira = members[miraId - 1]!;
  // Others reach at most 0.8 + 1 = 1.8, so a 2 puts the people Mira chats with ahead of everybody
  // else.
  const likelihood = (member: Member) => (knownToMira.includes(fullName(member)) ? 2 : closeness(mira, member) + random.between(0, 1));
  return members
    .map((member, place) => ({ id: place + 1, name: fullName(member), likely: likelihood(member) }))
    .filter(({ id, name }) => id !== miraId && ![...askingMira, ...askedByMira].includes(name))
    .sort((one, other) => other.likely - one.likely)
    .slice(0, friendsOfMira)
    .map(({ id }) => id);
}

function exchangeRequests(members: Member[]): void {
  const ask = (one: number, other: number, days: number) => run`
    INSERT INTO Relation (MemberID, OtherID, State, ChangedOn)
    VALUES (${one}, ${other}, 'asked', ${daysAgo(days)}), (${other}, ${one}, 'was asked', ${daysAgo(days)})`;
  // These requests are 5, 4 and 3 days old; Mira's own below are 9 and 8.
  for (const [place, name] of askingMira.entries()) ask(idOf(members, name), miraId, 5 - place);
  for (const [place, name] of askedByMira.entries()) ask(miraId, idOf(members, name), 9 - place);
}
