import type { ColourScheme } from '../colours';
import type { Subject } from '../scene';

interface DemoAlbum {
  name: string;
  venue: string;
  daysAgo: number;
  pictures: number;
  /** The first pictures, which are shown in the list of albums. */
  first: [Subject, ColourScheme][];
}

export const albums: DemoAlbum[] = [
  {
    name: 'The solar boat leaves, and returns',
    venue: 'Bristol',
    daysAgo: 15,
    pictures: 3,
    first: [
      ['boats', 'sunset'],
      ['bridge', 'blue'],
      ['lighthouse', 'rose'],
    ],
  },
  {
    name: 'Nine schools, one field',
    venue: 'Rosehill',
    daysAgo: 37,
    pictures: 64,
    first: [
      ['tents', 'violet'],
      ['graduates', 'gold'],
      ['bench', 'rose'],
    ],
  },
  {
    name: 'A library moves house',
    venue: 'Fernhill',
    daysAgo: 51,
    pictures: 12,
    first: [
      ['chain', 'green'],
      ['books', 'violet'],
      ['school', 'rose'],
    ],
  },
  {
    name: 'The balloon in the car park',
    venue: 'Kingsmere',
    daysAgo: 76,
    pictures: 9,
    first: [
      ['balloon', 'teal'],
      ['observatory', 'night'],
      ['oak', 'gold'],
    ],
  },
  {
    name: 'Ellen’s letters, read aloud',
    venue: 'Northbrook',
    daysAgo: 402,
    pictures: 2,
    first: [
      ['letters', 'gold'],
      ['greenhouse', 'teal'],
    ],
  },
  { name: 'The first train to Fernhill', venue: 'Fernhill', daysAgo: 466, pictures: 1, first: [['train', 'blue']] },
];
