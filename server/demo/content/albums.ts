import type { ColourScheme } from '../colours';
import type { Subject } from '../scene';

interface DemoAlbum {
  name: string;
  venue: string;
  daysAgo: number;
  pictures: number;
  /** The first ones, which stand in the list of albums. */
  first: [Subject, ColourScheme][];
}

export const albums: DemoAlbum[] = [
  {
    name: 'The solar boat leaves, and returns',
    venue: 'Bristol',
    daysAgo: 81,
    pictures: 3,
    first: [
      ['boats', 'sunset'],
      ['bridge', 'blue'],
      ['lighthouse', 'rose'],
    ],
  },
  {
    name: 'Nine schools, one field',
    venue: 'Old Park',
    daysAgo: 193,
    pictures: 64,
    first: [
      ['tents', 'violet'],
      ['graduates', 'gold'],
      ['bench', 'rose'],
    ],
  },
  {
    name: 'A library moves house',
    venue: 'Rosehill',
    daysAgo: 249,
    pictures: 12,
    first: [
      ['chain', 'green'],
      ['books', 'violet'],
      ['school', 'rose'],
    ],
  },
  {
    name: 'The balloon in the car park',
    venue: 'Lakeside',
    daysAgo: 291,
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
