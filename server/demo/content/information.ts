import type { ColourScheme } from '../colours';
import type { Subject } from '../scene';

interface Illustrated {
  title: string;
  subject: Subject;
  colours: ColourScheme;
}

/** What guests see first. */
export const banners: (Illustrated & { text: string })[] = [
  {
    title: 'Your school friends are closer than you think',
    text: 'The graduates of nine schools, in one place.',
    subject: 'school',
    colours: 'rose',
  },
  {
    title: 'Moved to a new city? Somebody you know lives there',
    text: 'See who is nearby, and say hello.',
    subject: 'skyline',
    colours: 'blue',
  },
  {
    title: 'Ask somebody who has been there',
    text: 'Mentors from every profession answer your questions.',
    subject: 'bench',
    colours: 'teal',
  },
  {
    title: 'Every reunion starts with a date',
    text: 'Find events near you, and bring your whole year.',
    subject: 'tents',
    colours: 'violet',
  },
  {
    title: 'Your school is still telling stories',
    text: 'News from the classrooms, and from those who left them.',
    subject: 'lighthouse',
    colours: 'sunset',
  },
];

export const aboutUs: (Illustrated & { paragraphs: string[] })[] = [
  {
    title: 'Who we are',
    subject: 'graduates',
    colours: 'rose',
    paragraphs: [
      'Gradum is the network of everybody who ever left one of our nine schools. There is no fee, no minimum success and no dress code. If you sat in one of our classrooms, you belong here.',
      'We help you to find the people you went to school with, to meet the ones you did not know yet, and to pass on what you have learned since.',
    ],
  },
  {
    title: 'How it began',
    subject: 'letters',
    colours: 'gold',
    paragraphs: [
      'In 1968 Ellen Marsh, secretary at Northbrook, had a wooden box with 1,100 index cards: one for each former pupil whose address she knew. Whoever looked for an old friend wrote to her. She answered every letter, by hand, and usually added some news.',
      "The box became a cupboard, the cupboard a room, and the room this app. Ellen's rule still holds: we never give away an address. We pass on the message, and the other one decides.",
    ],
  },
  {
    title: 'Nine schools, one family',
    subject: 'school',
    colours: 'green',
    paragraphs: [
      'Northbrook, Harbour View, St Tilda, Old Park, Rosehill, Kingsmere, Lakeside, Westcliff and Fernhill are quite different from one another, and they like to say so. What they share is a promise to each pupil: you will leave with one thing that you can do really well, and with somebody whom you can call at night.',
    ],
  },
  {
    title: 'What we do together',
    subject: 'tents',
    colours: 'sunset',
    paragraphs: [
      "Graduates mentor graduates. They open their kitchens, their offices and now and then their boats. Every year the graduates' fund pays for thirty scholarships, and every month there is a table somewhere with an empty chair for whoever is new in town.",
      'All of this is run by volunteers and by an office of four. If you would like to lend a hand, write to us.',
    ],
  },
  {
    title: 'What you can rely on',
    subject: 'lighthouse',
    colours: 'violet',
    paragraphs: [
      'You decide who sees what. Under "Settings" you choose, point by point, what your own network and everybody else may see of your profile. Guests see neither your birthday nor your telephone number nor your e-mail address.',
      'We sell nothing and we show no advertisements. If somebody behaves badly, report it in the app: a person reads every report.',
    ],
  },
];

export const contact = {
  address: ["Gradum graduates' office", '12 Quay Street'],
  city: 'Bristol BS1 6TR',
  country: 'United Kingdom',
  email: 'office@gradum.example',
  telephone: '+44 117 496 0190',
  latitude: 51.4496,
  longitude: -2.5986,
};

export const careersLinks = {
  CareersMailAddress: 'careers@gradum.example',
  CampuslinkPageURL: 'https://www.gradum.example/academic-success/campuslink',
  CollegerouteSiteURL: 'https://www.collegeroute.example/',
  BrennSiteURL: 'https://www.brenn.example/',
};

export const questions: { question: string; answer: string }[] = [
  {
    question: 'Who can join?',
    answer:
      'Everybody who went to one of our nine schools, for however long. Tap "Sign up", choose your school and the year in which you left it, and fill in the short form.',
  },
  {
    question: 'I have registered. Where is my password?',
    answer:
      'We send a first password to the e-mail address that you gave. It usually takes a minute; if nothing arrives, look in the folder for unwanted mail. When you log in for the first time, the app asks you to choose a password of your own.',
  },
  {
    question: 'I have forgotten my password. What now?',
    answer:
      'Tap "Forgot password" on the log-in page and enter your e-mail address. We send you a code of four digits, which you type into the app. Then you choose a new password and are logged in at once. The code is valid for a few minutes only; if it has run out, ask for another one.',
  },
  {
    question: 'How do I find somebody from my class?',
    answer:
      'Open "Network" and choose the people of your school, or use "Search" in the menu to look for a name. People change their names, so try the first name alone as well. If you cannot find somebody, invite them with "Invite friends".',
  },
  {
    question: 'What happens when I want to connect with somebody?',
    answer:
      'The other member gets your request and accepts or declines it. Until then it says "Pending", and you can take it back at any time. Once you are connected, you can write to each other and you see what each of you shows to your own network.',
  },
  {
    question: 'Who can see my telephone number and my e-mail address?',
    answer:
      'At first every member can. Open "Settings" to change that: one tab is for your own network, the other for all other members. Switch off whatever you would rather keep to yourself. People who are not logged in never see either.',
  },
  {
    question: 'Why is my profile not complete?',
    answer:
      'The home page shows how far you have got. What is missing most often are a picture, a few words about yourself, your studies or your jobs. Open "My profile", and add to any section with the pencil. Complete profiles are found more easily, above all by people who look for a mentor.',
  },
  {
    question: 'How do I become a mentor, or find one?',
    answer:
      'Both start in the tab "Mentoring". To find a mentor, look through the list and tick the subjects on which you would like advice. To become one, choose the subjects that you know well. Our office looks at every application, which takes a few days.',
  },
  {
    question: 'Somebody is bothering me. What can I do?',
    answer:
      'Open that member\'s profile, tap the three dots beside the name and choose "Block" or "Report". A blocked member can no longer find you or write to you and is not told about it. Reports are read by a person in our office. You find everybody whom you have blocked under "Settings", where you can also take it back.',
  },
  {
    question: 'I get too many notifications.',
    answer:
      'Open "Settings" and switch off notifications for this phone. You will still find everything behind the bell at the top of the page when you open the app.',
  },
  {
    question: 'Does the app work without a connection?',
    answer:
      'Yes, for reading: your profile, the news, the questions on this page and much of your network are kept on your phone, encrypted. To send something you need a connection. What the app could not refresh on the way, it fetches as soon as you are back online.',
  },
  {
    question: 'How do I change my e-mail address, or leave the network?',
    answer:
      'Write to us with "Help and support" in the menu. For your safety we ask one question back before we change the address that you log in with. If you would like to leave, we delete your profile and everything in it within seven days.',
  },
];
