import type { ColourScheme } from '../colours';
import type { Subject } from '../scene';

interface Post {
  /** First and last name. */
  author?: string;
  /** The name of the group; without one, the post is for the author's school. */
  group?: string;
  text: string;
  scene?: [Subject, ColourScheme];
  daysAgo: number;
  /** Each begins with the name of its author. */
  comments?: string[];
}

/** Posts that Mira should find in her feed. Those without an author are by a member of the group. */
export const told: Post[] = [
  {
    author: 'Mira Jansen',
    text: 'Eleven seahorses before breakfast, two more than last spring. Thank you for coming out at six!',
    scene: ['boats', 'sunset'],
    daysAgo: 0.13,
    comments: [
      'Farid Haddad: Eleven! Do they stand still for the count, or do you trust them?',
      'Carla Fuentes: Next time take our boat. It makes no noise, and at six in the morning neither does Farid.',
      "Mira Jansen: Number four waved. It's in the report.",
      'Elif Kaya: How do I join? I own boots.',
      'Daniel Novak: I teach 28 people who would love to help. They can all count to eleven.',
    ],
  },
  {
    author: 'Carla Fuentes',
    group: 'Founders and makers',
    text: "The solar boat did four hours on Saturday without a cloud and eleven minutes with one. This Thursday we'll show the eleven minutes.",
    scene: ['boats', 'teal'],
    daysAgo: 0.6,
  },
  {
    author: 'Daniel Novak',
    group: 'All of Harbour View',
    text: "The third step of the main stairs has been repaired. It no longer creaks. I'm taking names for a protest.",
    scene: ['school', 'rose'],
    daysAgo: 1.2,
    comments: ['Carla Fuentes: How will anybody know now that Mrs Lindsay is coming?', 'Mira Jansen: Put me down twice.'],
  },
  {
    group: 'Class of 2016',
    text: 'Ten years! Who has the photograph in which all of us are looking the wrong way?',
    scene: ['graduates', 'gold'],
    daysAgo: 1.9,
  },
  { group: 'Founders and makers', text: 'We need somebody who understands invoices. We have cake, and 214 invoices.', daysAgo: 3.1 },
  { group: 'Class of 2016', text: "I've booked the back room for the reunion. Bring a chair if you like chairs.", daysAgo: 4.4 },
  {
    group: 'All of Harbour View',
    text: 'The summer party is on the last Saturday in June. The weather has been informed.',
    scene: ['tents', 'green'],
    daysAgo: 6.3,
  },
];

/** Texts with which members share their awards. */
export const proudWords = [
  "I'd practised looking happy for the winner. Now I don't know what to do with my face.",
  'My mother has already told the postman.',
  'Thank you to everybody who said "try again".',
];

/** Comments that fit under anything. */
export const kindWords = ['This made my day.', 'Good to hear from you!', 'Ha! Exactly.', 'Tell us more.', 'I needed that today.', 'See you soon, I hope.'];

export const postScenes: [Subject, ColourScheme][] = [
  ['skyline', 'blue'],
  ['bench', 'green'],
  ['train', 'night'],
  ['books', 'violet'],
  ['lighthouse', 'teal'],
];
