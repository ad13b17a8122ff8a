/*
 * Holds the made-up people that fill the demo, as plain constants with no logic. One account
 * stands apart from the list, so code that walks the list does not meet it and has to take it in
 * separately. Both exports share one record shape, which the compiler checks entry by entry.
 * Position in the list carries meaning and does not follow the school years: it starts 2014, 2009,
 * 2023. Importers get the same objects, not copies, so a change made to one at run time shows up
 * everywhere.
 */
import type { Look } from '../portrait';

/**
 * Everything but the career in training is required, so an entry that leaves out a city or a text
 * does not compile.
 */
interface Character {
  /**
   * No separate id exists here, and the first names are all different, which keeps the entries
   * easy to tell apart.
   */
  firstName: string;
  lastName: string;
  /**
   * Limited to what the portrait module's type allows, unlike the school and country codes, where
   * a mistyped string still compiles.
   */
  look: Look;
  /**
   * A short code, one of 'HV', 'NB' or 'ST' in these entries.
   */
  school: string;
  /** The year in which the character left school. */
  year: number;
  /**
   * The present occupation. For Ben it is 'Student', while 'Mechanical engineer' stands in the
   * optional field below.
   */
  title: string;
  /** For students: the career they are training for. */
  learns?: string;
  /**
   * Keep it in step with the country code and the text: Amara has 'Lisbon' and 'PT', and her text
   * names Lisbon too.
   */
  city: string;
  /** ISO code. */
  country: string;
  /**
   * Written in the first person. Some texts lean on other fields or on each other: Carla's keel
   * and Farid's rudder both go with school 'HV' and year 2007.
   */
  about: string;
}

/** The account for trying out the app. */
export const mira: Character = {
  firstName: 'Mira',
  lastName: 'Jansen',
  look: 'woman',
  school: 'HV',
  year: 2016,
  title: 'Marine biologist',
  city: 'Bristol',
  country: 'GB',
  about:
    'I count seahorses for a living, and there are more than last year. It began at a window in Harbour View, when I should have been listening. Ask me about seagrass, sailing, or where to find the best fish and chips in Bristol.',
};

/** The people in the news articles. Lists with the newest member first begin with them, in this order. */
export const characters: Character[] = [
  {
    firstName: 'Amara',
    lastName: 'Osei',
    look: 'woman',
    school: 'NB',
    year: 2014,
    title: 'Product designer',
    city: 'Lisbon',
    country: 'PT',
    about:
      "I make apps that my grandmother can use, and she's the one who tests them. On the first Wednesday of the month I book a long table in Lisbon for everybody from our schools. Come and sit down.",
  },
  {
    firstName: 'Lucas',
    lastName: 'Meyer',
    look: 'man',
    school: 'ST',
    year: 2009,
    title: 'Journalist',
    city: 'Berlin',
    country: 'DE',
    about: 'I make radio about people who think they have nothing to say. So far, all of them have been wrong. Born in Hamburg, raised on a hill in Edinburgh.',
  },
  {
    firstName: 'Ben',
    lastName: 'Tanaka',
    look: 'man',
    school: 'HV',
    year: 2023,
    title: 'Student',
    learns: 'Mechanical engineer',
    city: 'Leeds',
    country: 'GB',
    about: 'Third year of Mechanical Engineering, third flat, fourth houseplant. Looking for an internship next summer, ideally with boats.',
  },
  {
    firstName: 'Carla',
    lastName: 'Fuentes',
    look: 'woman',
    school: 'HV',
    year: 2007,
    title: 'Civil engineer',
    city: 'Madrid',
    country: 'ES',
    about: 'Bridges by day, a solar boat by night. I still think I was right about the keel.',
  },
  {
    firstName: 'Daniel',
    lastName: 'Novak',
    look: 'man',
    school: 'HV',
    year: 2011,
    title: 'Teacher',
    city: 'Prague',
    country: 'CZ',
    about:
      "I teach physics to fifteen-year-olds, so nothing frightens me any more. Always glad to talk to anybody who's thinking about teaching. Not on Tuesdays.",
  },
  {
    firstName: 'Elif',
    lastName: 'Kaya',
    look: 'woman',
    school: 'HV',
    year: 2009,
    title: 'Researcher',
    city: 'Ankara',
    country: 'TR',
    about: "I look for small things in the sky that move. Write to me if you've found one; I answer every letter, even the strange ones.",
  },
  {
    firstName: 'Farid',
    lastName: 'Haddad',
    look: 'man',
    school: 'HV',
    year: 2007,
    title: 'Pilot',
    city: 'Amman',
    country: 'JO',
    about: 'I fly turboprops between small airports and build boats in between. The rudder was my idea.',
  },
  {
    firstName: 'Samuel',
    lastName: 'Reid',
    look: 'man',
    school: 'NB',
    year: 1998,
    title: 'Coach',
    city: 'Leeds',
    country: 'GB',
    about: "I coach runners between nine and ninety. I once lost six minutes to a sheep, and I'd like it known that the sheep started it.",
  },
];
