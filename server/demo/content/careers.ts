import type { choices } from './choices';

export interface Career {
  title: string;
  /** For careers that exist only at some employers of the sector. */
  employers?: string[];
  /** The subject of the degree. Some careers need none. */
  subject?: string;
  /** Takes many years of experience. */
  isSenior?: true;
  /** Half of these people are self-employed. */
  isFree?: true;
  /** What people say about the job. {city} and {school} are replaced with the member's own. */
  words: string[];
}

interface Field {
  sector: (typeof choices.EmpSector)[number];
  /** All names are invented. */
  employers: string[];
  careers: Career[];
}

export const fields: Field[] = [
  {
    sector: 'Agriculture and food',
    employers: ['Greenhollow Farm', 'Two Rivers Dairy', 'Hearth & Rye Bakery', 'Saltmeadow Growers'],
    careers: [
      {
        title: 'Baker',
        employers: ['Hearth & Rye Bakery', 'The Corner Oven', 'Crumb & Co'],
        words: [
          'I get up at three so that {city} can have sourdough at seven.',
          'Trained as an accountant, lasted eleven months, and have been happily covered in flour ever since.',
          'My bakery has four tables, one cat and a queue on Saturdays.',
        ],
      },
      {
        title: 'Agronomist',
        employers: ['Greenhollow Farm', 'Two Rivers Dairy', 'Saltmeadow Growers'],
        subject: 'Agricultural Science',
        words: [
          'I help farmers grow more with less water, which mostly means listening to farmers.',
          "Soil is the most underrated thing on this planet, and I'll tell you why if you let me.",
          "Right now I'm testing drought-proof beans on forty small farms.",
        ],
      },
    ],
  },
  {
    sector: 'Architecture and design',
    employers: ['Studio Halm', 'Oriel Architects', 'Fieldnote Design', 'North Light Studio', 'Paper Crane Interiors'],
    careers: [
      {
        title: 'Architect',
        subject: 'Architecture',
        words: [
          'I turn old warehouses into places where people want to live.',
          'Schools are my speciality, and every one of them gets better corridors than {school} had.',
          'Working on a library in {city} that opens, fingers crossed, next spring.',
        ],
      },
      {
        title: 'Product designer',
        employers: ['Fieldnote Design', 'North Light Studio', 'Kitebox'],
        subject: 'Industrial Design',
        words: [
          'I design things for kitchens, for hands that hurt, and sometimes for both at once.',
          'I redesigned the ticket machines in {city}. People now swear at them much less.',
          'Drawing chairs has taught me that nobody sits the way you expect.',
        ],
      },
      {
        title: 'Landscape architect',
        employers: ['Studio Halm', 'Green Corridor', 'City Gardens'],
        subject: 'Landscape Architecture',
        words: [
          "Parks, playgrounds and the odd roof garden. If it has roots, I'm interested.",
          'I plan streets in {city} with more trees than parking spaces.',
          'My best work will be finished in about forty years, when the oaks are up.',
        ],
      },
    ],
  },
  {
    sector: 'Arts and culture',
    employers: ['Lantern Theatre', 'Museum of Small Things', 'Eastgate Gallery', 'Tideway Arts Centre'],
    careers: [
      {
        title: 'Illustrator',
        isFree: true,
        employers: ['Paper Crane Books', 'Lighthouse Books', 'Studio Inkwell'],
        subject: 'Illustration',
        words: [
          'I draw picture books, mostly about animals with jobs.',
          'Ink, paper, deadlines, coffee. My drawings have been on cereal boxes and once on a ferry.',
          'It started with caricatures of teachers at {school}. Sorry, Mr Whitcombe.',
        ],
      },
      {
        title: 'Museum curator',
        employers: ['Museum of Small Things', 'Eastgate Gallery', 'Maritime Museum'],
        isSenior: true,
        subject: 'Art History',
        words: [
          'I look after 12,000 objects, of which 300 are teapots.',
          "My next exhibition is about maps that were wrong, and it's the most fun I've ever had at work.",
          'I believe that museums should be noisy.',
        ],
      },
      {
        title: 'Stage manager',
        employers: ['Lantern Theatre', 'Tideway Arts Centre', 'The Little Opera'],
        subject: 'Theatre Production',
        words: [
          'I\'m the voice that says "go". Everything else is quiet panic and good lists.',
          'On tour for half of the year, at home in {city} for the other half.',
          'My first show was the school musical at {school}. The curtain got stuck, and I was hooked.',
        ],
      },
    ],
  },
  {
    sector: 'Aviation and space',
    employers: ['Meridian Air', 'Skylark Regional', 'Polestar Instruments'],
    careers: [
      {
        title: 'Pilot',
        employers: ['Meridian Air', 'Skylark Regional', 'Island Wings'],
        subject: 'Aviation',
        words: [
          'I fly the mail plane between small islands and know every runway goat by name.',
          'Long-haul pilot, so I answer messages at strange hours.',
          'The view from my office is better than yours.',
        ],
      },
      {
        title: 'Aerospace engineer',
        employers: ['Polestar Instruments', 'Highwing', 'Orbital Workshop'],
        subject: 'Aerospace Engineering',
        words: [
          'I build the part of a satellite that nobody ever photographs.',
          'Something that I soldered is on its way round the Earth right now.',
          'My job is to imagine everything that could go wrong at 30,000 feet, and then to make it boring.',
        ],
      },
    ],
  },
  {
    sector: 'Banking and finance',
    employers: ['Harrow & Lune', 'Copperfield Bank', 'Penny Post Savings', 'Alder Street Capital'],
    careers: [
      {
        title: 'Financial analyst',
        subject: 'Economics',
        words: [
          'Spreadsheets by day, five-a-side by night.',
          'I explain numbers to people who would rather not hear them.',
          'I work on loans for very small businesses: barbers, bike shops, one excellent falafel van.',
        ],
      },
      {
        title: 'Accountant',
        subject: 'Accounting',
        words: [
          "I do the books for half of the cafés in {city}, and I'm paid partly in cake.",
          'People think accounting is dull. People have never found a missing four pence at midnight.',
          'I run free tax evenings for first-time freelancers. Bring your shoebox of receipts.',
        ],
      },
    ],
  },
  {
    sector: 'Charity and development',
    employers: ['Open Kitchen', 'Clearwater Trust', 'The Reading Room', 'Bridgebuilders'],
    careers: [
      {
        title: 'Programme manager',
        isSenior: true,
        subject: 'International Development',
        words: [
          'We dig wells, and then we come back every year to check that they still work. The second part is my job.',
          "I run a kitchen in {city} that feeds 400 people a day with food that supermarkets can't sell.",
          'Twelve countries, two suitcases, one very patient partner.',
        ],
      },
      {
        title: 'Fundraiser',
        subject: 'Sociology',
        words: [
          'I ask people for money for a living and have stopped blushing.',
          "This year we're paying for 1,200 pairs of reading glasses. Ask me how.",
          'I once talked a marathon runner into a penguin suit. He raised more than the whole gala dinner.',
        ],
      },
    ],
  },
  {
    sector: 'Construction',
    employers: ['Brannock & Daughters', 'Keystone Civil', 'Arc Bridges', 'Millrace Joinery'],
    careers: [
      {
        title: 'Civil engineer',
        employers: ['Brannock & Daughters', 'Keystone Civil', 'Arc Bridges'],
        subject: 'Civil Engineering',
        words: [
          "I design footbridges. The wobbly one wasn't mine.",
          "If the tunnel under {city} opens on time, buy me a drink. If it doesn't, buy me two.",
          "Concrete is far more interesting than you think. That's also what my wedding speech was about.",
        ],
      },
      {
        title: 'Carpenter',
        isFree: true,
        employers: ['Millrace Joinery', 'Brannock & Daughters', 'Cedar & Oak'],
        words: [
          'I make staircases, and the occasional tree house for people who have waited long enough.',
          'The workshop smells of cedar and the radio is always on. Come by.',
          'The woodwork room at {school} was where I finally understood geometry.',
        ],
      },
    ],
  },
  {
    sector: 'Consulting',
    employers: ['Fenwick Rowe', 'Compass Nine', 'Lindqvist Partners'],
    careers: [
      {
        title: 'Consultant',
        subject: 'Business Administration',
        words: [
          'I help hospitals waste less time on paperwork.',
          "I spend my weeks on trains and my weekends pretending that trains don't exist.",
          'Companies call me when two teams have stopped talking. I bring biscuits.',
        ],
      },
    ],
  },
  {
    sector: 'Education',
    employers: ['Ashgrove Primary', 'Hillcrest Academy', 'St Aidan College', 'Little Acorns Nursery', 'The Forest School'],
    careers: [
      {
        title: 'Teacher',
        subject: 'Education',
        words: [
          'Chemistry teacher. So far my eyebrows have always grown back.',
          'History teacher. I now say all the things that my teachers at {school} said to me.',
          'My class of eight-year-olds in {city} has a stick insect called Gerald and strong opinions.',
          'Maths should be taught outdoors with string and chalk, and in my school it is.',
        ],
      },
      {
        title: 'Speech therapist',
        employers: ["Elm Street Children's Clinic", 'Ashgrove Primary', 'First Words'],
        subject: 'Speech and Language Therapy',
        words: [
          'I help children find their words. Some of them never stop after that, which is the best part.',
          'I stammered all the way through {school}. Now I help others who do.',
          'Half of my work is games, the other half is patience.',
        ],
      },
      {
        title: 'Head teacher',
        isSenior: true,
        subject: 'Education',
        words: [
          'I run a village school with 83 pupils, two goats and one photocopier.',
          'I was sent to the head teacher often enough. Now I have the chair.',
          'Every morning I stand at the gate and learn one new thing about somebody.',
        ],
      },
    ],
  },
  {
    sector: 'Energy',
    employers: ['Northwind Power', 'Sunfold', 'Tidal Works'],
    careers: [
      {
        title: 'Energy engineer',
        subject: 'Electrical Engineering',
        words: [
          'I put solar roofs on schools. {school} is on my list.',
          "I look after forty wind turbines and yes, I'm fine with heights.",
          'I work on batteries the size of a bus, for the evenings when the wind drops.',
        ],
      },
    ],
  },
  {
    sector: 'Environment',
    employers: ['River Watch', 'Common Ground Ecology', 'Saltmarsh Project'],
    careers: [
      {
        title: 'Marine biologist',
        subject: 'Marine Biology',
        words: [
          'I listen to whales for a living. They repeat themselves, but so do I.',
          'I spend four months of the year on a boat and the other eight writing about it.',
          'Seagrass is my subject. It stores carbon, shelters fish and never gets a film made about it.',
        ],
      },
      {
        title: 'Ecologist',
        subject: 'Ecology',
        words: [
          'I count bats for a living, so my evenings are busy.',
          "We're bringing beavers back to a river near {city}. They ignore all our plans.",
          'Ask me about moss. Nobody ever asks me about moss.',
        ],
      },
    ],
  },
  {
    sector: 'Fashion',
    employers: ['Thistle & Thread', 'Second Season', 'Maison Orla'],
    careers: [
      {
        title: 'Fashion designer',
        isFree: true,
        subject: 'Fashion Design',
        words: [
          'I make coats out of old sails.',
          'My label has three people, one industrial sewing machine and a waiting list.',
          'I still have the blazer from {school}. It has become a very good bag.',
        ],
      },
    ],
  },
  {
    sector: 'Film and music',
    employers: ['Blue Door Films', 'Tin Roof Studio', 'City Chamber Orchestra'],
    careers: [
      {
        title: 'Musician',
        isFree: true,
        employers: ['City Chamber Orchestra', 'Tin Roof Studio', 'Northern Sinfonietta'],
        subject: 'Music',
        words: [
          'I play the viola. Yes, I know all the jokes.',
          'I write music for games, which means two hundred versions of the same door opening.',
          'The choir at {school} taught me to breathe. The rest was practice.',
        ],
      },
      {
        title: 'Film editor',
        isFree: true,
        employers: ['Blue Door Films', 'Tin Roof Studio'],
        subject: 'Film Studies',
        words: [
          'I sit in the dark and decide what you never get to see.',
          'Documentaries, mostly. The last one has a sheepdog in the leading role.',
          "I've cut three feature films and, by accident, one finger.",
        ],
      },
    ],
  },
  {
    sector: 'Government',
    employers: ['City Council', 'Ministry of Transport', 'Foreign Service', 'National Archives'],
    careers: [
      {
        title: 'Diplomat',
        employers: ['Foreign Service'],
        isSenior: true,
        subject: 'International Relations',
        words: [
          'New country every four years, same old coffee pot.',
          'I arrange for people who disagree to have lunch together.',
          'My languages, in order of embarrassment: French, Arabic, Finnish.',
        ],
      },
      {
        title: 'Urban planner',
        employers: ['City Council', 'Ministry of Transport', 'Regional Planning Office'],
        subject: 'Urban Planning',
        words: [
          "If the bus in {city} comes on time, you're welcome. If not, that's another department.",
          'I plan cycle paths, and I cycle every one of them before I sign it off.',
          "My work is about benches: where they stand, who sits on them, and who doesn't.",
        ],
      },
    ],
  },
  {
    sector: 'Health care',
    employers: ['Quayside Hospital', 'Larkfield Surgery', 'Royal Infirmary', "Elm Street Children's Clinic"],
    careers: [
      {
        title: 'Nurse',
        subject: 'Nursing',
        words: [
          'Intensive care, night shifts, strong tea.',
          'I look after the very smallest patients in {city}. Some of them now send me birthday cards.',
          "I'm a nurse who became a nurse because of a nurse.",
        ],
      },
      {
        title: 'Doctor',
        subject: 'Medicine',
        words: [
          "I'm a GP in a small practice where I know the patients, their parents and their dogs.",
          'Emergency doctor. I like things to be quick, clear and, if possible, not on fire.',
          'I spend one month a year on a hospital ship and the rest in {city}.',
        ],
      },
      {
        title: 'Physiotherapist',
        subject: 'Physiotherapy',
        words: [
          "Do your exercises. I can tell when you haven't.",
          'I get dancers back on stage and gardeners back on their knees.',
          'Broke my ankle playing hockey for {school}, met a brilliant physiotherapist, became one.',
        ],
      },
      {
        title: 'Dentist',
        employers: ['Harbour Dental', 'Bright Street Dentists'],
        subject: 'Dentistry',
        words: [
          'I promise not to look at your teeth when we meet.',
          'I specialise in people who are afraid of dentists. We start with a cup of tea.',
          "Twice a year I pack a folding chair and go where there's no dentist.",
        ],
      },
      {
        title: 'Veterinary surgeon',
        employers: ['Four Paws Surgery', 'Hillside Vets', 'Greenhollow Animal Hospital'],
        subject: 'Veterinary Medicine',
        words: [
          'I treat cows by day and, on bad nights, also by night.',
          'My patients never complain, but they do bite.',
          "I've removed eleven socks from the same Labrador.",
        ],
      },
      {
        title: 'Psychologist',
        subject: 'Psychology',
        words: [
          'I work with teenagers and their silences.',
          "No, I'm not analysing you. I'm off duty and thinking about lunch.",
          'I set up a walking practice: we talk better when nobody has to look at anybody.',
        ],
      },
    ],
  },
  {
    sector: 'Hospitality and travel',
    employers: ['The Copper Kettle', 'Hotel Miramar', 'Slow Road Journeys'],
    careers: [
      {
        title: 'Chef',
        employers: ['The Copper Kettle', 'Salt & Lemon', 'Hotel Miramar'],
        words: [
          'Small restaurant, short menu, loud kitchen.',
          'I learned to cook because the lunches at {school} were what they were.',
          'I cook what my grandmother cooked, with better knives and worse stories.',
        ],
      },
      {
        title: 'Hotel manager',
        employers: ['Hotel Miramar', 'The Harbour Inn', 'Nine Rooms'],
        isSenior: true,
        subject: 'Hospitality Management',
        words: [
          'Nine rooms above the harbour, one of them always free for old school friends.',
          "I've heard every excuse for a missing towel.",
          'I started as a night porter and still like the hotel best at four in the morning.',
        ],
      },
    ],
  },
  {
    sector: 'Information technology',
    employers: ['Pebble Software', 'Quiet Machines', 'Longboat Systems', 'Inkwell Labs', 'Fernhouse Data', 'Kitebox'],
    careers: [
      {
        title: 'Software engineer',
        subject: 'Computer Science',
        words: [
          "I write the code behind train timetables. The delays aren't my fault.",
          'I like small programs, good tests and long lunches.',
          'My first program drew a rude word on every screen in the computer room at {school}.',
          'I work from a garden shed in {city} with excellent internet and too many spiders.',
        ],
      },
      {
        title: 'Data scientist',
        subject: 'Statistics',
        words: [
          "I predict how many umbrellas a city needs. It's always more.",
          'I find patterns in hospital data so that beds are free when people need them.',
          'Ninety per cent of my job is tidying up. The rest is a very nice chart.',
        ],
      },
      {
        title: 'UX researcher',
        subject: 'Psychology',
        words: [
          'I watch people use things and try hard not to help.',
          "I've spent this month with bus drivers, learning why nobody presses the green button.",
          'If a form has ever made you cry, I want to hear about it.',
        ],
      },
      {
        title: 'Security engineer',
        subject: 'Computer Science',
        words: [
          'I break into computers and then write polite letters about it.',
          'Please stop using the name of your dog as a password. Yes, you.',
          'I lock doors that nobody can see.',
        ],
      },
    ],
  },
  {
    sector: 'Law',
    employers: ['Okafor & Lane', 'Temple Row Chambers', 'Citizens Law Centre'],
    careers: [
      {
        title: 'Lawyer',
        subject: 'Law',
        words: [
          'I work in family law, where kindness counts as a legal skill.',
          'I argue for tenants. Before that I argued in the debating club at {school}, with less success.',
          "I read contracts so that you don't have to.",
        ],
      },
    ],
  },
  {
    sector: 'Manufacturing',
    employers: ['Harding Bicycles', 'Lowfold Ceramics', 'Precision Valves'],
    careers: [
      {
        title: 'Mechanical engineer',
        employers: ['Harding Bicycles', 'Precision Valves', 'Lowfold Engineering'],
        subject: 'Mechanical Engineering',
        words: [
          'I make bicycles lighter, one gram at a time.',
          'I can fix most things, but not printers. Nobody can fix printers.',
          'I work on artificial knees. Mine will be ready when I need it.',
        ],
      },
      {
        title: 'Potter',
        isFree: true,
        employers: ['Lowfold Ceramics', 'The Clay Yard'],
        words: [
          "I make mugs that fit your hand. It takes longer than you'd think.",
          "My kiln and I don't always agree.",
          'I left an office job to play with mud, and would do it again.',
        ],
      },
    ],
  },
  {
    sector: 'Marketing',
    employers: ['Good Noise', 'Tangerine & Co', 'Plain Words'],
    careers: [
      {
        title: 'Marketing manager',
        subject: 'Marketing',
        words: [
          "I've named two biscuits and a ferry.",
          'I write the sentence that you skip after five seconds. I try to make it worth six.',
          "I only advertise things I'd buy myself. That's my one rule.",
        ],
      },
      {
        title: 'Copywriter',
        isFree: true,
        subject: 'English Literature',
        words: [
          'I write short sentences for long hours.',
          'The school magazine at {school} printed my first poem, and has never apologised.',
          'I cut words for a living.',
        ],
      },
    ],
  },
  {
    sector: 'Media and publishing',
    employers: ['The Evening Post', 'Radio Harbour', 'Lighthouse Books', 'Longread'],
    careers: [
      {
        title: 'Journalist',
        employers: ['The Evening Post', 'Radio Harbour', 'Longread'],
        subject: 'Journalism',
        words: [
          'I report on science and get letters from people with their own theory of gravity.',
          'Local news in {city}: court on Monday, council on Tuesday, a lost parrot on Wednesday.',
          'I once interviewed a mayor and his goat. The goat was clearer.',
        ],
      },
      {
        title: 'Editor',
        employers: ['Lighthouse Books', 'Longread', 'Paper Crane Books'],
        subject: 'English Literature',
        words: [
          "I edit children's books and take commas seriously.",
          'I read for a living and then, to relax, I read.',
          'I publish writers from small languages in big print runs, or at least that is the plan.',
        ],
      },
      {
        title: 'Photographer',
        isFree: true,
        employers: ['The Evening Post', 'Studio Inkwell', 'Longread'],
        subject: 'Photography',
        words: [
          'I photograph musicians, mountains and, on Saturdays, weddings.',
          'It began in the darkroom at {school}, which was also where we hid.',
          'I take one picture a week of the same street in {city}. It never holds still.',
        ],
      },
      {
        title: 'Translator',
        isFree: true,
        employers: ['Lighthouse Books', 'Longread', 'Four Languages'],
        subject: 'Modern Languages',
        words: [
          'I translate crime novels, so my search history is terrible.',
          'Four languages, two alphabets, no sense of direction.',
          "There's a perfect word for it. Give me until tomorrow.",
        ],
      },
    ],
  },
  {
    sector: 'Pharmaceuticals',
    employers: ['Lumen Health', 'Birchwood Biotech', 'Corner Pharmacy'],
    careers: [
      {
        title: 'Pharmacist',
        employers: ['Corner Pharmacy', 'Royal Infirmary', 'High Street Pharmacy'],
        subject: 'Pharmacy',
        words: [
          'I can read any handwriting.',
          'Half of the street in {city} comes by for advice, the other half for a chat.',
          'I work on making medicines taste less awful for children. Strawberry is harder than it sounds.',
        ],
      },
      {
        title: 'Biochemist',
        employers: ['Lumen Health', 'Birchwood Biotech'],
        subject: 'Biochemistry',
        words: [
          'I work on a vaccine that needs no fridge.',
          'Proteins fold in beautiful ways, and I get to watch.',
          'I set off the fire alarm in the chemistry lab at {school} twice. These days I have a better extractor.',
        ],
      },
    ],
  },
  {
    sector: 'Research',
    employers: ['Institute for Polar Research', 'Kestrel Observatory', 'Centre for Ageing Studies', 'National Physics Laboratory'],
    careers: [
      {
        title: 'Researcher',
        subject: 'Physics',
        words: [
          "I study ice. It's quicker than it looks.",
          "I look for planets that nobody has seen yet. I've found four, and no, I can't name them after you.",
          'I do research on sleep, and get very little of it.',
        ],
      },
      {
        title: 'Archaeologist',
        employers: ['Heritage Trenches', 'University Museum', 'National Archives'],
        subject: 'Archaeology',
        words: [
          'I spend my summers in a hole and my winters writing about it.',
          'We found a Roman shopping list. They too forgot the onions.',
          "I've worked on digs in six countries and own eleven trowels.",
        ],
      },
    ],
  },
  {
    sector: 'Retail',
    employers: ['The Paper Shop', 'Wren & Sons Books', 'Kin Store'],
    careers: [
      {
        title: 'Bookseller',
        employers: ['Wren & Sons Books', 'The Paper Shop'],
        subject: 'English Literature',
        words: [
          "Tell me three things that you love, and I'll find your next book.",
          'I run a bookshop in {city} with a leaky roof and loyal readers.',
          'Yes, I know it had a blue cover. They all had a blue cover.',
        ],
      },
      {
        title: 'Shop owner',
        employers: ['The Paper Shop', 'Kin Store', 'The Mending Room'],
        words: [
          'I sell bicycles, mend bicycles and dream about bicycles.',
          'Opened a plant shop, now live in a jungle.',
          "My shop sells nothing that can't be repaired.",
        ],
      },
    ],
  },
  {
    sector: 'Sport',
    employers: ['Riverside Rowing Club', 'Summit Climbing Hall', 'City Athletics'],
    careers: [
      {
        title: 'Coach',
        subject: 'Sport Science',
        words: [
          'I coach rowers, which means that I shout kindly from a small boat.',
          'I teach people over sixty to climb. They fall less than the young ones.',
          'I ran the 800 metres for {school}. Now I stand beside the track and know better.',
        ],
      },
    ],
  },
  {
    sector: 'Transport and shipping',
    employers: ['Coastline Ferries', 'Overland Rail', 'Parcel & Post'],
    careers: [
      {
        title: 'Train driver',
        employers: ['Overland Rail', 'Coastal Rail'],
        words: [
          'I drive the first train out of {city} and see every sunrise there is.',
          'I wanted to be a train driver when I was five. It worked out.',
          "If children wave, I use the horn. It's the best part of the job.",
        ],
      },
      {
        title: 'Ship captain',
        employers: ['Coastline Ferries', 'Northern Star Shipping'],
        isSenior: true,
        subject: 'Nautical Science',
        words: [
          "I take the ferry out in weather that you'd rather not know about.",
          'Six weeks at sea, six weeks at home, and I miss the other one each time.',
          'I learned to sail in a borrowed dinghy and never quite came ashore.',
        ],
      },
    ],
  },
];

/** Part-time jobs for students. */
export const sideJobs = [
  ['Barista', 'The Copper Kettle'],
  ['Lifeguard', 'City Pools'],
  ['Library assistant', 'University Library'],
  ['Private tutor', 'Good Marks'],
  ['Bicycle courier', 'Parcel & Post'],
  ['Usher', 'Lantern Theatre'],
] as const;

export const studentWords = [
  'I own one fork, and I lend it out.',
  "I'm studying {subject} in {city} and looking for an internship next summer.",
  'I chose {subject} because of one very good teacher at {school}.',
  'Learning {subject}, and how to live on pasta.',
  'Still getting used to nobody telling me when to hand things in.',
  "I'm the first in my family to go to university, and I call home every Sunday to report.",
  "When I'm not in the library, I'm in the café opposite the library.",
  'I write for the student paper, mostly about the broken lift.',
  'Half of my lectures are in {city}, the other half are in my pyjamas.',
  "I'd love to talk to anybody who works with {subject}. What's it really like?",
  'I spent my gap year on a farm, and now I find {subject} rather restful.',
  'I have an exam soon. I always have an exam soon.',
  'I share a kitchen with five people and one working pan.',
  'I row at six in the morning and sleep in lectures at nine.',
  'I went to one open day in {city} and never really left.',
  "My room has a view of a wall, but it's a very good wall.",
  "I'm collecting stories about first jobs. Tell me yours?",
  "My parents still ask what {subject} is. I'm working on an answer.",
  'Everybody else on my course has a plan. I have a bicycle.',
  'I sing in the choir, play in the band and, now and then, study.',
  "So far I've learned that nobody reads the reading list.",
  'I found my place at university with the help of a mentor from this network. Thank you!',
  "I miss the school lunches. I never thought I'd write that sentence.",
  'Ask me again after my finals.',
];

export const retiredWords = [
  'Forty years of work, and now I have no time at all.',
  "Since I retired, I've repainted everything that stands still.",
  'Grandfather clocks, grandchildren and, on Thursdays, bowls.',
  'I worked all over the world and came back to {city} for the bread.',
  'Retired, restless, and teaching myself the accordion. My neighbours are saints.',
  "I'm collecting photographs of {school} from before 1985. Do you have any?",
  'I volunteer at the library, where the books are older than I am, just.',
  'The grandchildren call it babysitting. I call it a second chance at school.',
  "I'm finally reading the books I've been pretending to have read.",
  "I'm writing down my life for my family. I've reached 1971, and it's already too long.",
  'Three mornings a week I help children with their reading. They help me with my phone.',
  "I've taken up painting. So far I've painted the same boat nine times.",
  'My allotment produces eleven kinds of tomato and one kind of argument.',
];
