/*
 * Fills the albums: each one lists its opening pictures itself, and the rest are picked at random
 * by a generator of the album's own.
 */
import { addAlbum } from '../community/albums';
import { storePicture } from '../files/pictures';
import type { ColourScheme } from './colours';
import { albums } from './content/albums';
import { daysAgo } from './dates';
import { subjects } from './motifs';
import { randomFrom } from './random';
import { drawScene, type Subject } from './scene';

const schemes: ColourScheme[] = ['rose', 'teal', 'blue', 'sunset', 'green', 'gold', 'violet', 'night'];

export function fillAlbums(): void {
  for (const [place, { name, venue, daysAgo: days, pictures, first }] of albums.entries()) {
    const random = randomFrom(place + 300);
    const pictureAt = (position: number) => {
      const [subject, colours] = first[position] ?? [random.pick(Object.keys(subjects) as Subject[]), random.pick(schemes)];
      // The last argument differs for every picture as long as no album has more than 100: album
      // 2, position 5 gives 205.
      return { Name: `${position + 1}.svg`, PictureID: storePicture(drawScene(subject, colours, place * 100 + position)) };
    };
    addAlbum({
      Name: name,
      StartsOn: daysAgo(days).slice(0, 10),
      Venue: venue,
      pictures: Array.from({ length: pictures }, (_, position) => pictureAt(position)),
    });
  }
}
