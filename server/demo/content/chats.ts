/**
 * Holds Mira's conversations as fixed data, dated by their age in days rather than by calendar, so
 * they stay equally recent whatever day it is. A chat belongs to one partner and is cut into
 * talks, and a talk has one age for all its lines; the sender is told by how a line begins, not by
 * a field. Ordinary chats come first and the three mentoring ones last. Within each of these two
 * groups, the chat with the most recent last talk leads: 0.01, 0.03, 0.06 and so on to 33.5, then
 * 0.15, 6.3 and 76.3.
 */
interface Chat {
  /**
   * The partner's first and last name as plain text, which the compiler can't check, so spelling
   * and accents have to match wherever the same person is named. Each name occurs once in `chats`;
   * a later conversation with somebody is another entry in `talks`, not another chat. The three
   * partners with `isMentoring` are those whom `menteesOfMira` in mentoring.ts has as 'accepted'
   * or 'ended'; the one who has merely 'asked' has no chat.
   */
  with: string;
  /** Mira is the mentor. */
  isMentoring?: boolean;
  /** How many of the last messages Mira hasn't read. */
  unread?: number;
  /**
   * Oldest first, so `daysAgo` falls from entry to entry, as in 16.2, 9.4, 6.3, 2.2 and 0.03, and
   * a new talk belongs at the end. `unread` counts back from the last line of the last talk: the
   * first chat has 2, which covers the last two of the five lines sent 0.01 days ago. The lines it
   * covers are all by the partner, so a reply from Mira added at the end has to come with the
   * removal of `unread`.
   */
  talks: Talk[];
}

/**
 * One sitting, with its lines in the order they were sent. Fractions of a day give the time: 0.01
 * is about 14 minutes ago, 0.15 is 3.6 hours. Lines before the last one have no time of their own.
 * The marker for Mira is part of the string, not of the words she wrote. Either side may begin,
 * and the same person may send two lines in a row, so the sender can't be worked out from a line's
 * position.
 */
interface Talk {
  /** When the last of these messages was sent. */
  daysAgo: number;
  /** Mira's messages begin with ">". */
  lines: string[];
}

/** Mira's chats, each with its oldest conversation first. */
export const chats: Chat[] = [
  {
    with: 'Signe Virtanen',
    unread: 2,
    talks: [
      {
        daysAgo: 3.1,
        lines: [
          '> Did you get home dry?',
          'The camera did.',
          '> And you?',
          'I was holding the camera.',
          "> Send me the seagrass ones when you've slept.",
          "There are four hundred of them. I'll need to sleep twice.",
        ],
      },
      {
        daysAgo: 0.01,
        lines: [
          '> Any favourites yet?',
          "Twelve. Ten if I'm honest.",
          '> Be honest.',
          'Look at number seven. The seahorse is looking straight at you.',
          'Number seven wants a print.',
        ],
      },
    ],
  },
  {
    with: 'Farid Haddad',
    talks: [
      {
        daysAgo: 16.2,
        lines: [
          'Mira! They say you know about fish.',
          "> Who's we?",
          "Carla and I. We're building a boat, and there's something living in the mooring.",
          '> What does it look like?',
          'Long. Displeased.',
          "> That's an eel. Leave it alone, it was there first.",
          'Carla says we should name the boat after it.',
          '> After an eel?',
          'She withdrew the motion.',
        ],
      },
      {
        daysAgo: 9.4,
        lines: [
          'The eel has moved out.',
          '> Did it say why?',
          'We tested the horn.',
          '> Farid.',
          "We're sorry. Carla has put up a sign.",
          '> In which language?',
          "It's a picture of an eel and a heart.",
          '> Then it will be back by Sunday.',
        ],
      },
      {
        daysAgo: 6.3,
        lines: ["It's back!", '> I told you.', "We've lost a rudder, though.", '> How do you lose a rudder?', 'Slowly, and then you turn left for an hour.'],
      },
      { daysAgo: 2.2, lines: ['The rudder is back. It steers!', '> In the direction you want?', 'In a direction.'] },
      {
        daysAgo: 0.03,
        lines: [
          '> Good morning, captain. Can twelve pupils and a tank of seahorses come along on Friday?',
          'How heavy is a seahorse?',
          '> About as heavy as a letter.',
          "Then bring them all. Quay 3, half past eight. Carla makes tea, I steer, and you tell us what we're looking at.",
          "> Perfect. I'll bring spare boots.",
          'Carla asks: do they like biscuits?',
          '> The pupils or the seahorses?',
          "She hadn't thought of that.",
          '> Carla likes biscuits.',
        ],
      },
    ],
  },
  {
    with: 'Grace Marsh',
    unread: 1,
    talks: [
      {
        daysAgo: 0.06,
        lines: [
          'Ten years since we left school. Somebody should do something.',
          '> You are somebody.',
          'I was hoping for somebody else. Fine. Summer, the old dining hall, everybody brings one photo they regret.',
          "> I have several. Who's baking?",
          'Imogen. She has sent a drawing with measurements.',
          'The cake needs its own table.',
        ],
      },
    ],
  },
  {
    with: 'Carla Fuentes',
    talks: [
      {
        daysAgo: 1.1,
        lines: [
          'Farid will tell you the keel was his idea.',
          '> He told me it was yours, and that it was wrong.',
          'And does the boat float?',
          '> It does.',
          'The keel was right. I was righter.',
        ],
      },
    ],
  },
  {
    with: 'Hafiz Wijaya',
    talks: [
      {
        daysAgo: 1.4,
        lines: [
          '> Quick question for a psychologist: can you bore a seahorse?',
          'Is this about the seahorse?',
          '> I read my whole report aloud to it.',
          'And what did it do?',
          '> It changed colour.',
          'How does that make the seahorse feel?',
        ],
      },
    ],
  },
  {
    with: 'Imogen Underwood',
    talks: [
      {
        daysAgo: 4.2,
        lines: [
          'The school has asked me to build a rocket with the first years.',
          '> A real one?',
          "Real paper. There's one rule: no fire.",
          '> Then how does it go up?',
          'String, wind, and somebody who runs.',
          "> Then it isn't a rocket, it's a kite.",
        ],
      },
    ],
  },
  {
    with: 'Layla Abdallah',
    talks: [
      {
        daysAgo: 4.45,
        lines: [
          "> Could your lab look at some seagrass for me? It's going brown at the edges, and I don't know why.",
          'Of course. And send me some of the healthy kind too, to compare.',
          '> Consider it cut. Address?',
          'Same as for the last parcel. The one that leaked.',
          "> I've bought better lids.",
          "Mine are on their way as well. Samples are in the post. Don't shake.",
        ],
      },
    ],
  },
  {
    with: 'Jakub Zając',
    talks: [
      {
        daysAgo: 33.5,
        lines: [
          "> You know about computers. My tide sensor says it's high tide. It has said so since Monday.",
          'Is it high tide?',
          '> Twice a day.',
          "So it's right twice a day.",
          '> Jakub.',
          'Have you tried switching the tide off?',
        ],
      },
    ],
  },
  {
    with: 'Faith Njoroge',
    isMentoring: true,
    unread: 1,
    talks: [
      {
        daysAgo: 11.4,
        lines: [
          'Thank you for saying yes! Is it true that you count seahorses?',
          "> Every week. They don't count back.",
          'What should I choose if I want to do that too?',
          '> Biology first, and any summer that smells of salt.',
        ],
      },
      { daysAgo: 0.15, lines: ['> Did you write to the field station?', 'They have a place for me in July!'] },
    ],
  },
  {
    with: 'Tobias Ziegler',
    isMentoring: true,
    talks: [
      {
        daysAgo: 6.3,
        lines: [
          'Geology or oceanography? I have to decide by Friday.',
          '> Which of them do you read about when nobody asks you to?',
          'Volcanoes. Under water.',
          "> Then you've found the one course that's both.",
        ],
      },
    ],
  },
  {
    with: 'Meera Gupta',
    isMentoring: true,
    talks: [
      {
        daysAgo: 76.3,
        lines: ['Handed in! Ninety pages, and you were right about the first ten.', '> Congratulations! Now sleep, and then write the next one.'],
      },
    ],
  },
];
