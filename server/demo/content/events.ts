/*
 * Lists events whose dates move with the current day, so that eleven lie ahead and three are past,
 * whenever that is. The day comes from a distance in days plus a weekday, the time from a clock
 * reading in the event's own time zone, and the end from a duration. Upcoming events run from the
 * nearest distance to the furthest; the past ones follow, the latest first. Nothing is calculated
 * here, so an entry has to make sense on any date, and a text that named one would go stale.
 */
import type { ColourScheme } from '../colours';
import type { Subject } from '../scene';

/**
 * Whether somebody can still register depends on several fields together. The comet evening is
 * full, with 40 of 40 places taken. The five-a-side cup closes 40 days before an event that is 20
 * to 26 days ahead, so its registration ended 14 to 20 days ago. The other upcoming events have
 * both room and time left.
 */
interface DemoEvent {
  name: string;
  /**
   * One string for each paragraph. Times in the text repeat the fields below, such as half past
   * seven for a start at 19:30, so the two have to be changed together.
   */
  about: string[];
  /**
   * Chosen independently of `colours`: 'tents' serves two events, once in green and once in rose.
   */
  subject: Subject;
  colours: ColourScheme;
  /** The event is on the first `weekday` that is at least this many days from today. Negative for past events. */
  inDays: number;
  /**
   * Decides the actual day, which is 0 to 6 days after the one `inDays` points to. If today is a
   * Wednesday, 5 days ahead is a Monday, and the seahorse count is on the Sunday after it, 11 days
   * from now. Negative values also count forwards: 42 days ago is then a Wednesday, and the
   * Saturday after it is 39 days ago. An event needs -7 or less to be past on whatever day the
   * list is read.
   */
  weekday: 'Sunday' | 'Monday' | 'Tuesday' | 'Wednesday' | 'Thursday' | 'Friday' | 'Saturday';
  /**
   * Local time in `timeZone` on the 24-hour clock, not the reader's time: 18:00 in Toronto is
   * usually 23:00 in London. With `hours` added, the end may be on the next day. The balloon
   * mornings start at 06:30 on Saturday and last 27.25 hours, which takes them to 09:45 on Sunday.
   */
  start: string;
  /** The duration in hours; without it, there is no fixed end. */
  hours?: number;
  timeZone: string;
  location: string;
  /**
   * Decimal degrees, negative to the west of Greenwich. Both parts are plain numbers, so the
   * compiler accepts them in the wrong order, which would move the old jetty from Bristol to the
   * Indian Ocean. The two events whose `location` is 'Online' have no position.
   */
  position?: [latitude: number, longitude: number];
  /**
   * Left out where the event names no limit. Where it is given, `registered` stays within it.
   */
  places?: number;
  /** Registration closes this many days before the event. */
  deadlineDays?: number;
  registered: number;
  /**
   * Left out where Mira has done neither. There is room for one value, so an event she has
   * registered for can't be marked as saved too.
   */
  mira?: 'saved' | 'registered';
}

/**
 * A zone name, like the other time zones in the list, and not an offset. The dates move with the
 * current day, so an event can fall in summer or in winter time; the name lets the offset follow
 * the date, while a fixed one would be an hour out for part of the year.
 */
const london = 'Europe/London';

/**
 * Two entries may land on the same day. The balloon mornings and the cup both want a Saturday,
 * from 17 and from 20 days on: if day 17 is a Saturday, they are on days 17 and 24, but if it's a
 * Sunday, both are on day 23.
 */
export const events: DemoEvent[] = [
  {
    name: 'The great seahorse count',
    about: [
      'Once a season we go down to the old jetty and count them, one by one. You need warm clothes, waterproof shoes and no knowledge at all: Mira explains what a seahorse thinks of you.',
      "Afterwards there's tea in the boathouse. Children are welcome as long as they can whisper.",
    ],
    subject: 'boats',
    colours: 'teal',
    inDays: 5,
    weekday: 'Sunday',
    start: '07:00',
    hours: 3.5,
    timeZone: london,
    location: 'The old jetty, Bristol',
    position: [51.4472, -2.6071],
    places: 30,
    registered: 16,
    mira: 'registered',
  },
  {
    name: 'Ask a mentor anything',
    about: [
      'Six mentors, one hour, no slides. Send your question when you register or ask it on the spot: how to change fields at thirty, what to say when they ask about money, whether anybody reads cover letters.',
      'The link arrives by e-mail on the morning of the day.',
    ],
    subject: 'bench',
    colours: 'violet',
    inDays: 8,
    weekday: 'Tuesday',
    start: '19:00',
    hours: 1,
    timeZone: london,
    location: 'Online',
    registered: 121,
  },
  {
    name: 'The Lisbon table',
    about: [
      'A long table near the river, and whoever comes sits down. No speeches, no name badges. We start at half past seven and stop when the waiters sweep under our feet.',
    ],
    subject: 'bridge',
    colours: 'sunset',
    inDays: 10,
    weekday: 'Wednesday',
    start: '19:30',
    timeZone: 'Europe/Lisbon',
    location: 'Cais do Sodré, Lisbon',
    position: [38.7058, -9.1447],
    registered: 23,
  },
  {
    name: 'How we found the comet',
    about: [
      "Three pupils from St Tilda explain how they found a comet between two homework deadlines. Then we open the dome and look for the next one. If it rains, there's soup and an old film about Saturn.",
      "The stairs are steep, and there's no lift.",
    ],
    subject: 'observatory',
    colours: 'night',
    inDays: 13,
    weekday: 'Friday',
    start: '20:30',
    hours: 2.5,
    timeZone: london,
    location: 'School observatory, St Tilda, Edinburgh',
    position: [55.9412, -3.1819],
    places: 40,
    registered: 40,
  },
  {
    name: 'Balloon mornings with Mr Okoro',
    about: [
      'He taught us geography from a map. Now he shows it from above: four baskets, two mornings, and tea for everybody who would rather keep both feet on the grass.',
      'We meet before sunrise, as the air is calm then. Mr Okoro decides the evening before whether the wind agrees, and writes to everybody who has registered. Wear flat shoes and leave your umbrella at home. Each flight takes about forty minutes and ends wherever it likes; a van follows and brings you back.',
    ],
    subject: 'balloon',
    colours: 'sunset',
    inDays: 17,
    weekday: 'Saturday',
    start: '06:30',
    hours: 27.25,
    timeZone: london,
    location: 'Ashton Court, Long Ashton, Bristol',
    position: [51.4479, -2.6432],
    places: 60,
    deadlineDays: 3,
    registered: 38,
    mira: 'saved',
  },
  {
    name: 'Nine schools cup: five-a-side',
    about: [
      "Nine schools, eighteen teams, one cup that somebody has to polish first. The teams are complete, but the touchline isn't: bring a scarf and a voice.",
    ],
    subject: 'tents',
    colours: 'green',
    inDays: 20,
    weekday: 'Saturday',
    start: '10:00',
    hours: 31,
    timeZone: london,
    location: 'Playing fields, Old Park, London',
    position: [51.5613, -0.1569],
    deadlineDays: 40,
    registered: 96,
  },
  {
    name: 'The Old Park ball',
    about: ['Long dresses, short speeches, and the band that played at your leaving party, all of whom are still alive. The last bus goes at half past two.'],
    subject: 'skyline',
    colours: 'night',
    inDays: 27,
    weekday: 'Saturday',
    start: '20:00',
    hours: 6,
    timeZone: london,
    location: 'The Orangery, Old Park, London',
    position: [51.5627, -0.1531],
    places: 250,
    deadlineDays: 7,
    registered: 143,
  },
  {
    name: 'Class of 2016: the big supper',
    about: [
      'Harbour View, the dining hall, the same benches. Mrs Lindsay has promised to cook, and the chemistry department has promised to watch her.',
      'Bring a photograph from back then. The worst haircut wins.',
    ],
    subject: 'school',
    colours: 'rose',
    inDays: 34,
    weekday: 'Friday',
    start: '18:30',
    timeZone: london,
    location: 'Harbour View School, Bristol',
    position: [51.4583, -2.6206],
    places: 120,
    deadlineDays: 10,
    registered: 61,
    mira: 'saved',
  },
  {
    name: 'Careers evening in Toronto',
    about: [
      'Twenty people who like their jobs, at twenty small tables. Bring questions and leave the CV at home. Every fifteen minutes a bell rings, and you move on.',
    ],
    subject: 'greenhouse',
    colours: 'green',
    inDays: 41,
    weekday: 'Thursday',
    start: '18:00',
    hours: 3,
    timeZone: 'America/Toronto',
    location: 'The greenhouse, Lakeside High, Toronto',
    position: [43.6385, -79.4206],
    places: 80,
    registered: 34,
  },
  {
    name: 'Write it badly first',
    about: [
      "An online workshop with Lucas Meyer for everybody who has wanted to write something for years. You'll write for forty minutes, read one sentence aloud, and nobody will die.",
    ],
    subject: 'letters',
    colours: 'gold',
    inDays: 48,
    weekday: 'Monday',
    start: '18:00',
    hours: 2,
    timeZone: 'Europe/Berlin',
    location: 'Online',
    places: 25,
    registered: 19,
  },
  {
    name: 'The relay to the lighthouse',
    about: ["Eleven runners, one baton, and 42 kilometres of coast path. You run as far as you like and hand it on. Whoever isn't running hands out bananas."],
    subject: 'lighthouse',
    colours: 'blue',
    inDays: 62,
    weekday: 'Sunday',
    start: '08:00',
    hours: 8,
    timeZone: london,
    location: 'Portishead Marina',
    position: [51.4877, -2.7596],
    registered: 27,
  },
  {
    name: 'Nine schools, one field',
    about: ['The reunion of all nine schools: 3,200 people, 5,000 pancakes, and one lost tuba, which is still in the office of Northbrook.'],
    subject: 'tents',
    colours: 'rose',
    inDays: -42,
    weekday: 'Saturday',
    start: '12:00',
    hours: 10,
    timeZone: 'Europe/Dublin',
    location: 'Rosehill, Dublin',
    position: [53.3054, -6.2208],
    registered: 280,
    mira: 'registered',
  },
  {
    name: 'Bring a book, take a book',
    about: ['A library’s worth of books changed hands on the steps of Northbrook. Eleven copies of the same cookery book are still looking for a home.'],
    subject: 'books',
    colours: 'gold',
    inDays: -52,
    weekday: 'Sunday',
    start: '14:00',
    hours: 3,
    timeZone: london,
    location: 'Northbrook, Leeds',
    position: [53.8181, -1.5763],
    registered: 45,
  },
  {
    name: 'An oak for every year',
    about: ['We planted sixty-one oaks along the old wall. Come back in eighty years.'],
    subject: 'oak',
    colours: 'green',
    inDays: -80,
    weekday: 'Saturday',
    start: '09:30',
    hours: 5,
    timeZone: london,
    location: 'Old Park, London',
    position: [51.5607, -0.1602],
    registered: 72,
  },
];
