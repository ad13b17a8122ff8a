/*
 * Supplies the demo's news as fixed data, which fillContent turns into rows of NewsArticle. An
 * entry carries its age instead of a date, names a scene and a colour scheme instead of a picture,
 * and keeps its text as separate paragraphs. The timestamp, the picture and the joined text are
 * worked out only when the database is filled. Nothing sorts the list on the way, so the order
 * written here decides both the order of insertion and the number with which each scene is drawn.
 */
import type { ColourScheme } from '../colours';
import type { Subject } from '../scene';

/**
 * The position in the array counts as data too, although no field holds it. fillContent walks the
 * list from its end, so the article of 120 days ago is inserted first and yesterday's last, yet
 * each picture is drawn with the article's own index plus one: 1 for the newest, 14 for the
 * oldest. An article added at the front therefore raises that number for all the others, while one
 * added at the end leaves them as they are.
 */
interface Article {
  /**
   * Age at the moment when the database is filled, not when the article is read. The daysAgo
   * function takes this many times 24 hours off the clock and returns UTC text, so a fill at 09:30
   * UTC with the value 4 gives 09:30 UTC four days earlier. Zero would mean the moment of the
   * fill, and a negative number a date in the future. The values have to grow from entry to entry,
   * because the insertion follows the array and does not compare them.
   */
  daysAgo: number;
  /**
   * Stored unchanged in the Title column; an empty one makes the test for empty texts fail.
   * Several titles repeat a figure from their own paragraphs, such as the thirty scholarships with
   * six weeks to apply or the eleven runners, so both places have to change together. The title
   * about nine schools also depends on the number of entries in the list of schools.
   */
  title: string;
  /**
   * Chooses what the picture shows. There is no image file to add: drawScene draws the subject,
   * storePicture keeps the result, and the number it returns becomes the article's PictureID. A
   * misspelt subject is a type error, not a missing picture at run time. The choice follows the
   * story, as with 'chain' for the people who pass books along a line and 'tents' for the reunion.
   * No subject occurs twice in this list; if one did, the two drawings could differ only through
   * their colours and their place.
   */
  subject: Subject;
  /**
   * Goes to drawScene together with the subject, and does not affect the text or the order of the
   * articles. The same schemes serve the albums, which pick from a list of eight, and all eight
   * occur here: 'gold' and 'violet' once, the others twice. Articles next to each other have
   * different schemes, so a new entry is best compared with both of its neighbours. As the type is
   * imported with "import type", it leaves no import behind at run time.
   */
  colours: ColourScheme;
  /**
   * One string for each paragraph, in reading order, without line breaks of its own. The strings
   * are joined with a blank line between them, so ['a', 'b'] is stored as 'a', two newlines and
   * 'b'. An empty string in the middle would leave a wider gap, and an empty array would store an
   * empty text, which the tests reject. Recent events are told in words such as "last week" or
   * "six weeks from now", because the publishing date moves with the day of the fill and a
   * calendar date in the text would soon contradict it.
   */
  paragraphs: string[];
}

/** Newest first. */
export const news: Article[] = [
  {
    daysAgo: 1,
    title: 'Harbour View opens its new science wing',
    subject: 'school',
    colours: 'teal',
    paragraphs: [
      'On Saturday 600 people queued along Quay Street to see a room. It is a big room: the physics hall of the new science wing is eleven metres high, with four sailing boats hanging from its ceiling and a pendulum that shows the Earth turning while you eat your sandwich.',
      'The wing took three years to build. Half of the money came from the city. The other half came from 2,140 graduates, the youngest of whom gave the first wages of a paper round. Their names are not on a plaque but on the periodic table in the entrance hall, one element for each class.',
      'The class of 2016 got hydrogen. "We asked for gold," says their former chemistry teacher, Mrs Lindsay, "but they burn so well."',
      "The wing is open to visitors on Thursdays from four o'clock. Children may press everything.",
    ],
  },
  {
    daysAgo: 4,
    title: 'Scholarships: thirty places, and six weeks to apply',
    subject: 'books',
    colours: 'rose',
    paragraphs: [
      "The graduates' fund pays for thirty scholarships this year, six more than last year. Each covers the fees of one year at a university or a college, and a travel card.",
      "You can apply if you left one of our nine schools in the past five years. Marks matter less than you think. The jury reads a letter of one page in which you say what you want to learn and what you will do with it. Last year's winners include a boat builder, two nurses and somebody who wants to save one particular kind of snail.",
      'Ask a teacher or a mentor to read your letter first. Mentors are waiting for exactly that question: you\'ll find them in the "Mentoring" tab. Get the form from your school\'s office; the deadline is six weeks from now.',
    ],
  },
  {
    daysAgo: 8,
    title: 'The boat that runs on sunshine',
    subject: 'boats',
    colours: 'blue',
    paragraphs: [
      'Carla Fuentes and Farid Haddad sat next to each other at Harbour View for six years and agreed on nothing. She became a civil engineer in Madrid, he a pilot in Amman. Last summer they met again at a reunion, disagreed about electric engines until two in the morning, and decided to settle the matter with a boat.',
      'The "Second Opinion" is nine metres long, carries twelve people and is covered with solar cells. Last week it crossed the bay for the first time, at the speed of a brisk walk and without a sound.',
      '"She said that it would never float," says Farid. "I said that it would never steer," says Carla. Both were right for about ten minutes.',
      'From next month, pupils at Harbour View will use the boat to test the water in the harbour. There is room for guests on every trip.',
    ],
  },
  {
    daysAgo: 13,
    title: 'Pupils of St Tilda find a comet',
    subject: 'observatory',
    colours: 'night',
    paragraphs: [
      'It was the last picture of a long night, and Year 11 wanted to go to bed. Then somebody asked why one of the stars had a beard.',
      "The telescope on the roof of St Tilda was built by pupils in 1958, out of a ship's porthole. It has shown the rings of Saturn to four generations, but it had never found anything new. Now it has: a comet, about as wide as Edinburgh, which comes by every 212 years.",
      'Elif Kaya, who left Harbour View in 2009 and is a researcher in Ankara, checked the numbers over the weekend and sent back two words: "It\'s real."',
      'The comet will carry the name of the school. You need no telescope to see it: look low in the west, an hour after sunset. The dome is open every clear night this month, and there will be porridge.',
    ],
  },
  {
    daysAgo: 19,
    title: 'Three hundred mentors, and how to find yours',
    subject: 'bench',
    colours: 'sunset',
    paragraphs: [
      "A year ago we asked who would give one hour a month to somebody who is just starting out. We hoped for fifty answers. This week the three-hundredth mentor joined: a ship's captain who answers questions from the bridge, when the sea allows.",
      'What do people ask? "How do I say no to my boss?" leads the list, followed by "Is it too late to change?" (no) and "Could you look at my CV?" (yes).',
      'To find a mentor, open the "Mentoring" tab and look for a subject or a name. Write two sentences about what you would like to talk about. Most mentors answer within a week.',
      'And if you have worked for five years or more, you know things that somebody would love to hear. Becoming a mentor takes three minutes, in the same place.',
    ],
  },
  {
    daysAgo: 26,
    title: 'Old Park finds its lost time capsule, under the wrong tree',
    subject: 'oak',
    colours: 'green',
    paragraphs: [
      'For more than forty years the class of 1981 had been looking for a biscuit tin. They had buried it under the old oak, they were sure of that. They dug in 1991, in 2001 and in 2011, and found two tennis balls and a water pipe.',
      'Last Tuesday the gardener planted tulips under the pear tree behind the kitchen and hit metal. Inside were a cassette, a bus ticket, a list of "things that will be free by the year 2000" and a letter to the pupils of the future. It begins: "Dear robots".',
      'The tin is on show in the library. The cassette still plays. The class of 1981, many of them grandparents by now, came to listen and sang along, all verses, with gestures.',
    ],
  },
  {
    daysAgo: 34,
    title: 'Nine schools, one field: the big reunion',
    subject: 'tents',
    colours: 'rose',
    paragraphs: [
      'There were 3,200 of you. You came from 44 countries, you ate 5,000 pancakes, and you left behind one tuba, eleven umbrellas and a wedding ring, which has found its finger again.',
      'For the first time all nine schools met in one place. Rosehill won the debate ("This house believes that homework is a conspiracy") against Old Park. Lakeside won the canoe race, on grass. Kingsmere had the longest journey and the best tan.',
      'The oldest guest was Margaret Holloway, who left Northbrook in 1952. She opened the dance floor and was among the last to leave it.',
      'The tuba is in the office at Northbrook. It may be collected on weekdays between nine and four. Please do.',
    ],
  },
  {
    daysAgo: 41,
    title: 'Eleven runners, 400 kilometres, one very wet baton',
    subject: 'lighthouse',
    colours: 'blue',
    paragraphs: [
      'The running team of Northbrook has carried a baton from coast to coast in 31 hours and 12 minutes. The baton was a bicycle pump. There is a reason for that, but it takes longer to explain than the run.',
      'Eleven graduates between 19 and 67 took turns, day and night. At four in the morning, on a hill, in sideways rain, Samuel Reid met a sheep that would not move. "We talked it over," he says. He lost six minutes.',
      'The run brought in enough for a new track. It will be laid in the holidays, and it will be pink, because the youngest class was allowed to choose.',
    ],
  },
  {
    daysAgo: 50,
    title: 'A library moves house, hand to hand',
    subject: 'chain',
    colours: 'gold',
    paragraphs: [
      'Fernhill had a new library and an old library, 300 metres apart, and 9,000 books in the wrong one. Removal firms asked for a lot of money. So the school asked its graduates for one hour.',
      "At ten o'clock on Sunday 412 people stood in a line that went down the hill, past the sheep and round the corner. The first book was an atlas from 1974. It took four minutes to arrive. By one o'clock the last one had been passed along, a cookery book that had grown heavier on the way, as nobody could resist looking inside.",
      'One book was lost. It came back the next morning, read, with a note: "Sorry. I had to know how it ends."',
    ],
  },
  {
    daysAgo: 62,
    title: 'Lisbon has a table for you',
    subject: 'bridge',
    colours: 'sunset',
    paragraphs: [
      'On the first Wednesday of every month there is a long table in a small restaurant near the river. Whoever went to one of our nine schools may sit down. That is the whole idea.',
      'It was Amara Osei\'s. The product designer, Northbrook, class of 2014, had moved to Lisbon and knew nobody. "I looked at the network and found nineteen of us within five kilometres. We had all been eating alone."',
      'There are now such tables in Lisbon, Nairobi, Toronto and Leeds. Some have found a flat there, some a job, and one of them a drummer.',
      'To start one in your city, search the network for people nearby, choose a place with patient waiters, and make a group so that everybody hears of it.',
    ],
  },
  {
    daysAgo: 75,
    title: 'School balloon reaches the edge of space, lands in a car park',
    subject: 'balloon',
    colours: 'teal',
    paragraphs: [
      'Thirty-one kilometres above Sydney the sky is black, the Earth is round and it is 52 degrees below zero. We know this because Year 9 of Kingsmere sent up a balloon with a thermometer, a camera and a small knitted koala.',
      'The balloon was meant to land in a field. It chose the car park of a supermarket, 140 kilometres away, where a customer took it for a bomb, then for art, and then read the note: "Please call our teacher."',
      'All the data are safe and so is the koala. The pictures hang in the hall, and the class has already started on the next flight. They are looking for somebody who understands parachutes.',
    ],
  },
  {
    daysAgo: 88,
    title: 'The night train to the class of 1976',
    subject: 'train',
    colours: 'night',
    paragraphs: [
      'The better part of fifty years after leaving St Tilda, twenty-six people met on a platform with sandwiches. They had agreed to repeat their last school trip in every detail: the same night train, the same seats, the same songs.',
      'Not everything could be repeated. The guard did not confiscate a single water pistol, though four had been brought for the purpose. Somebody fell asleep at half past nine. Somebody else had become a grandfather the day before and showed the picture to the whole carriage, twice.',
      'In the morning they stood at the sea and took the photograph again. In the old one everybody looks at the camera. In the new one they all look at each other.',
    ],
  },
  {
    daysAgo: 104,
    title: 'Lunch grows here: the greenhouse of Lakeside',
    subject: 'greenhouse',
    colours: 'green',
    paragraphs: [
      'Outside it is twelve below zero. Inside, Year 6 is picking tomatoes in T-shirts. The new greenhouse of Lakeside is heated by the ice rink next door: what the ice must lose, the cucumbers get.',
      'The idea came from a pupil who had leaned against the back of the fridge at home and found it warm. Two graduates who build heating systems drew the plans and gave them to the school.',
      'The greenhouse now supplies a third of the kitchen. The pupils decide what is planted. The first vote went to strawberries, the second to strawberries, and the third, after a word from the cook, to lettuce.',
    ],
  },
  {
    daysAgo: 120,
    title: 'Careers evening: bring questions, leave the CV at home',
    subject: 'skyline',
    colours: 'violet',
    paragraphs: [
      'Forty graduates, forty small tables, twelve minutes each. Then a gong, and on to the next one. That is the careers evening of Old Park, and this year 280 people tried to get into a room for 200.',
      'There were a baker, a judge, a woman who tests roller coasters and a man who had changed careers five times and recommended it. The longest queue was at the table of Daniel Novak, a teacher from Prague. "They all wanted to know whether it is worth it," he says. "I told them about Tuesday. Tuesday was terrible. And yes."',
      'The next evening will be larger, and online as well. If you would like to sit at one of the tables, write to the office of your school.',
    ],
  },
];
