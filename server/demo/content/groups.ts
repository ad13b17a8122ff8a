/*
 * Describes groups by the kind of people in them rather than by a list of members. An entry gives
 * criteria and a wanted size, and the members are to be chosen from whoever matches. Only the
 * founder and Mira's own standing can be fixed for a particular person. Ages are counted in days
 * back from today, so the groups don't grow older as time passes.
 */
import type { ColourScheme } from '../colours';
import type { Subject } from '../scene';

/**
 * An empty `among` admits everybody. Several criteria narrow the choice together: the class of
 * 2016 needs the school 'HV' and a year from 2016 to 2016, a range that would be empty if its two
 * ends didn't count. `titles` matches anywhere in a title and ignores case, so "physio" also finds
 * "Physiotherapist". It has no g flag, so the same expression can be tested on one person after
 * another without remembering a position. `members` is an upper bound, and the group is smaller
 * when fewer people match.
 */
interface Group {
  /**
   * Posts in feed.ts refer to a group by this text. 'Class of 2016', 'Founders and makers' and
   * 'All of Harbour View' are used there, and since both sides are plain strings, the compiler
   * won't notice if only one of them is renamed.
   */
  name: string;
  /**
   * A single paragraph, unlike the `about` of an event, which is an array.
   */
  about: string;
  subject: Subject;
  colours: ColourScheme;
  /**
   * Says nothing about how Mira stands: she is a member of one closed group and invited to
   * another, while the group with 'asked' is open.
   */
  isOpen: boolean;
  /** First and last name. Without one, a member of the group is chosen. */
  founder?: string;
  /** The members to choose from. Criteria that are left out don't matter. */
  among: { school?: string; years?: [from: number, to: number]; titles?: RegExp };
  /** The size of the group, if there are enough matching people. */
  members: number;
  /**
   * Has to be larger than the age of the posts in the group. The oldest group post in feed.ts is
   * 6.3 days old, and the youngest group with posts there is 40.
   */
  daysAgo: number;
  /**
   * 'invited' and 'asked' both stop short of membership. The field is also left out for the group
   * that Mira founded, where `founder` alone ties her to it, so looking for her groups by this
   * field misses that one.
   */
  mira?: 'member' | 'invited' | 'asked';
}

/** Newest first. */
export const groups: Group[] = [
  {
    name: 'Class of 2016',
    about: 'Everybody who left Harbour View in 2016, and Mrs Lindsay, who has forgiven us.',
    subject: 'graduates',
    colours: 'rose',
    isOpen: true,
    founder: 'Mira Jansen',
    among: { school: 'HV', years: [2016, 2016] },
    members: 84,
    daysAgo: 40,
  },
  {
    name: 'Founders and makers',
    about:
      "Started something? About to? Come and say what you're building, what's on fire, and who you need. Every second Thursday one of us shows a thing that doesn't work yet.",
    subject: 'skyline',
    colours: 'violet',
    isOpen: true,
    founder: 'Carla Fuentes',
    among: {},
    members: 312,
    daysAgo: 96,
    mira: 'member',
  },
  {
    name: 'All of Harbour View',
    about: 'For everybody who knows which step of the main stairs creaks. News from the school, old photographs, and the date of the summer party.',
    subject: 'school',
    colours: 'rose',
    isOpen: false,
    founder: 'Daniel Novak',
    among: { school: 'HV' },
    members: 147,
    daysAgo: 210,
    mira: 'member',
  },
  {
    name: 'The Lisbon table',
    about:
      "On the first Wednesday of the month there's a long table near the river. No speeches, no name badges. If you're in town, you're hungry, and you're one of us, sit down.",
    subject: 'chain',
    colours: 'gold',
    isOpen: true,
    founder: 'Amara Osei',
    among: {},
    members: 31,
    daysAgo: 8,
  },
  {
    name: 'Night train, class of 1976',
    about: "The same train, the same seats, the same songs. We're collecting photographs of the first trip, and of anybody who was on the platform by mistake.",
    subject: 'train',
    colours: 'night',
    isOpen: true,
    among: { years: [1970, 1984] },
    members: 19,
    daysAgo: 15,
    mira: 'asked',
  },
  {
    name: 'Boats without engines',
    about: 'Sails, oars, sunshine. We swap berths, crews and excuses. The "Second Opinion" takes guests on Sundays; bring a jumper.',
    subject: 'boats',
    colours: 'teal',
    isOpen: true,
    founder: 'Farid Haddad',
    among: {},
    members: 46,
    daysAgo: 22,
    mira: 'invited',
  },
  {
    name: 'Lunch grows here',
    about: 'Balconies, allotments and one very warm greenhouse. Seeds travel by post, advice is free, and nobody needs any more courgettes.',
    subject: 'greenhouse',
    colours: 'green',
    isOpen: true,
    among: {},
    members: 27,
    daysAgo: 31,
  },
  {
    name: 'Books we never gave back',
    about: 'One book a month, chosen by whoever has the oldest library fine. You may come without having read it. You may not say how it ends.',
    subject: 'books',
    colours: 'violet',
    isOpen: true,
    among: {},
    members: 112,
    daysAgo: 47,
  },
  {
    name: 'Awake for comets',
    about: "When the sky is clear, we're outside. Finder charts, thermos flasks and proof that it wasn't a satellite.",
    subject: 'observatory',
    colours: 'night',
    isOpen: true,
    founder: 'Elif Kaya',
    among: {},
    members: 38,
    daysAgo: 58,
  },
  {
    name: 'Parents, awake again',
    about: 'For everybody who reads this at four in the morning with one hand. Questions, hand-me-downs, and a picnic in summer where nobody minds the noise.',
    subject: 'balloon',
    colours: 'sunset',
    isOpen: false,
    founder: 'Carla Fuentes',
    among: { years: [1998, 2014] },
    members: 53,
    daysAgo: 66,
    mira: 'invited',
  },
  {
    name: 'Runners and one sheep',
    about: 'From first kilometre to coast to coast. Training plans on Mondays, complaints on Tuesdays. The sheep is an honorary member.',
    subject: 'lighthouse',
    colours: 'blue',
    isOpen: true,
    founder: 'Samuel Reid',
    among: {},
    members: 64,
    daysAgo: 80,
  },
  {
    name: 'Teachers, not on Tuesdays',
    about: "Lesson plans that worked, and a few that famously didn't. For those who teach, used to teach, or are thinking about it.",
    subject: 'bench',
    colours: 'green',
    isOpen: true,
    founder: 'Daniel Novak',
    among: { titles: /teacher|coach|therapist|researcher/i },
    members: 40,
    daysAgo: 104,
  },
  {
    name: 'Night shift',
    about: 'Doctors, nurses, vets and pharmacists. What is said here stays here, above all what is said after a double shift.',
    subject: 'letters',
    colours: 'blue',
    isOpen: false,
    among: { titles: /nurse|doctor|physio|dentist|veterinary|psychologist|pharmacist/i },
    members: 60,
    daysAgo: 133,
  },
  {
    name: 'New in town',
    about: 'Whichever town it is: flats, flatmates, and where to find decent bread. Somebody here has stood on your platform with the same two suitcases.',
    subject: 'bridge',
    colours: 'sunset',
    isOpen: true,
    founder: 'Lucas Meyer',
    among: {},
    members: 58,
    daysAgo: 151,
  },
  {
    name: 'First job, first desk',
    about: 'How to ask for more money, what to wear on a Friday, and who is hiring. Older members are welcome as long as they answer questions.',
    subject: 'oak',
    colours: 'gold',
    isOpen: true,
    founder: 'Ben Tanaka',
    among: { years: [2018, 2025] },
    members: 72,
    daysAgo: 175,
  },
];
