/**
 * Supplies the nine schools, which fillContent inserts one by one in array order. That order
 * matters beyond the ids: the position also picks the colour of the badge, and members point to
 * their school by its id, so a new school belongs at the end. What can be derived is not kept
 * here: the badge comes from the short name, and the email address and the website from the name.
 * The news speaks of nine schools as well, so its texts depend on the length of this list.
 */
interface School {
  /**
   * Stored as it is and also handed to drawBadge with the school's colour, so it is what tells the
   * badges apart besides that colour. All entries use two capital letters, and no two schools
   * share them.
   */
  shortName: string;
  /**
   * Also the source of the school's domain: lower case, with a hyphen for the space, so 'Harbour
   * View' gives office@harbour-view.example. Only the first space is replaced, which is why a name
   * may have one space at most. The ending .example is reserved and belongs to nobody.
   */
  name: string;
  /**
   * Plain text that goes straight into the school's row. It is not looked up in the table of
   * cities, unlike the country, whose code countryId turns into an id. The address repeats the
   * city, so a school that moves needs both changed.
   */
  city: string;
  /** ISO code. */
  country: string;
  /**
   * The whole address on one line, stored without being split, so the street, the city and the
   * postcode stay in the order that is usual in the school's country. The tests reject an empty
   * one.
   */
  address: string;
  /**
   * Text and not a number, because the plus sign and the spaces are stored as written. Each number
   * starts with the calling code of the school's country, such as +353 for the school in Dublin,
   * and has to follow if the country changes. The tests reject an empty one.
   */
  telephone: string;
  /**
   * Joined with blank lines, like the paragraphs of the news. The tests want at least 300
   * characters for the joined text, where each gap counts as two. Some facts are told in the news
   * too, such as the telescope of 1958 and the boats in the physics hall, and should stay the same
   * in both.
   */
  description: string[];
}

/** In the order of their ids, starting at 1. The phone numbers are reserved for fiction. */
export const schools: School[] = [
  {
    shortName: 'NB',
    name: 'Northbrook',
    city: 'Leeds',
    country: 'GB',
    address: '48 Northbrook Lane, Leeds LS8 2QT',
    telephone: '+44 113 496 0142',
    description: [
      'Northbrook began in 1921 with 31 pupils in two rooms above a bicycle workshop. The workshop is long gone, but every pupil still learns to mend a puncture in the first week, and the school bell is a bicycle bell the size of a bucket.',
      'Today 940 pupils learn here. The school is known for its running teams, for its engineering course, where each class builds one thing that the town can use, and for the brook itself: the younger classes measure its water every Friday, and their notebooks now go back ninety years.',
      'Graduates are welcome on the first Saturday of every month. The kettle is on from ten.',
    ],
  },
  {
    shortName: 'HV',
    name: 'Harbour View',
    city: 'Bristol',
    country: 'GB',
    address: '12 Quay Street, Bristol BS1 6TR',
    telephone: '+44 117 496 0187',
    description: [
      'From the top floor of Harbour View you can see every ship that comes in, which has never helped anybody to concentrate. The school opened in 1934 for the children of dock workers and sailors, and it still takes in pupils in the middle of the year, whenever a family arrives.',
      'More than thirty languages are spoken in the corridors. Science and sailing are the strong subjects, and since the new science wing opened they share a roof: the boats hang from the ceiling of the physics hall.',
      'The graduates of Harbour View live in 61 countries. Many of them started by looking out of that window.',
    ],
  },
  {
    shortName: 'ST',
    name: 'St Tilda',
    city: 'Edinburgh',
    country: 'GB',
    address: '7 Observatory Hill, Edinburgh EH9 3HJ',
    telephone: '+44 131 496 0120',
    description: [
      "St Tilda stands on a hill, with a telescope on its roof that the pupils of 1958 built out of a ship's porthole and a great deal of patience. It still works. On clear nights the dome is open to anybody who climbs the 112 steps.",
      'The school is small, 420 pupils, and everybody knows everybody. It is proud of its choir, of its mathematicians and of its porridge, in that order.',
      'Each leaving class names a star. The list hangs in the entrance hall, and graduates who come back always look for theirs first.',
    ],
  },
  {
    shortName: 'OP',
    name: 'Old Park',
    city: 'London',
    country: 'GB',
    address: '3 Old Park Road, London SE21 7BW',
    telephone: '+44 20 7946 0311',
    description: [
      'Old Park was built in 1898 around a single oak tree, because the owner of the land would not hear of cutting it down. The tree now has a trunk that takes five pupils to hug, and the school has grown round it in a horseshoe.',
      'Theatre, music and art are at home here: there is a play every term, an orchestra that takes everybody, and a wall that each leaving class may paint over. The paint is said to be four centimetres thick.',
      'Old Park shares its garden with the neighbourhood. Come in through the green gate; it is never locked.',
    ],
  },
  {
    shortName: 'RH',
    name: 'Rosehill',
    city: 'Dublin',
    country: 'IE',
    address: '21 Rosehill Terrace, Dublin 6',
    telephone: '+353 20 913 0455',
    description: [
      'Of our nine schools, Rosehill is the one where nobody is ever quiet for long. Debating is a sport here, and so are storytelling, hurling and the long lunch. Teachers and pupils sit at the same tables.',
      'The school opened in 1947 in a former brewery, which explains the round rooms. One of them is now a radio studio: Rosehill Radio has been on the air every weekday since 1983, and half of the country seems to have presented the breakfast show at some time.',
      'There are roses too. Each graduate may plant one, and there are 6,300 so far.',
    ],
  },
  {
    shortName: 'KM',
    name: 'Kingsmere',
    city: 'Sydney',
    country: 'AU',
    address: '90 Kingsmere Parade, Sydney NSW 2031',
    telephone: '+61 2 5550 0162',
    description: [
      'Kingsmere lies between a lagoon and the sea, and lessons stop when whales go past. The school was founded in 1962 by four teachers who thought that children learn more outdoors, and a third of all lessons still take place under the sky.',
      'Pupils look after a stretch of dunes, a small weather station and eleven surfboards. The weather station reports to the national service, and its forecasts for the school fête have been wrong only twice.',
      'Kingsmere and Northbrook have exchanged a whole class every year since 1979. Thirty-four marriages are known to have come of it.',
    ],
  },
  {
    shortName: 'LS',
    name: 'Lakeside',
    city: 'Toronto',
    country: 'CA',
    address: '305 Lakeside Avenue, Toronto ON M4E 1G2',
    telephone: '+1 416 555 0148',
    description: [
      'At Lakeside the year has five seasons: spring, summer, autumn, winter and ice hockey. The rink behind the school is flooded by the oldest class on the first night of real frost, and everybody skates before the first lesson.',
      'The school opened in 1955. It teaches in English and in French, keeps a greenhouse that supplies its own kitchen, and has a workshop in which every pupil builds a canoe paddle before leaving.',
      'Graduates bring the paddle to reunions. It is the only ticket anybody will ever ask to see.',
    ],
  },
  {
    shortName: 'WC',
    name: 'Westcliff',
    city: 'San Diego',
    country: 'US',
    address: '1420 Westcliff Drive, San Diego CA 92107',
    telephone: '+1 619 555 0173',
    description: [
      'Westcliff is the youngest school of the group. It opened in 1994 in a disused lighthouse station with 58 pupils, and the light still turns: the oldest class takes turns in keeping it.',
      'Robots, film and marine biology are what people come for. The school has a harbour seal that is not officially a pupil, a film festival in which no film may last longer than three minutes, and the loudest robotics team on the coast.',
      'The lamp room is open to graduates at sunset. Bring a sweater: it is windier up there than it looks.',
    ],
  },
  {
    shortName: 'FH',
    name: 'Fernhill',
    city: 'Belfast',
    country: 'GB',
    address: '16 Fernhill Road, Belfast BT14 8LS',
    telephone: '+44 28 9649 6123',
    description: [
      'Fernhill was founded in 1974 by parents from both sides of the town who wanted their children to sit next to each other. It was the first such school in its district. There are many now, and Fernhill has helped to start eleven of them.',
      'Every day begins with ten minutes in a circle, and every week ends with a walk up the hill. The school teaches three languages, film, farming and a subject called Listening, which graduates say is the one that they use most.',
      'The kitchen garden feeds the canteen from May to October, and the sheep do the mowing.',
    ],
  },
];
