import { basename } from 'node:path';
import { addAlbum, deletePictures } from '../community/albums';
import { all, inTransaction, run } from '../database';
import { storePicture } from '../files/pictures';
import { Mistake } from '../mistakes';
import type { Command } from './command';
import { textIn } from './details';
import { photographsIn, readPicture } from './files';
import type { Row } from './text';

export const albumCommands: Record<string, Command> = {
  albums: {
    parameters: ['[id]'],
    does: 'lists every album with its id, or the pictures of one',
    run: (id) =>
      id
        ? all`SELECT Name AS Picture FROM AlbumPicture WHERE AlbumID = ${id} ORDER BY PictureID`
        : all`
            SELECT ID, StartsOn AS Day, Name, Venue AS Place, (SELECT count(*) FROM AlbumPicture WHERE AlbumID = Album.ID) AS Pictures FROM Album ORDER BY StartsOn DESC, ID DESC`,
  },
  'albums add': {
    parameters: ['<name>', '<day>', '<place>', '<folder>'],
    does: 'publishes the pictures in a folder, scaled down for phones',
    run: publish,
  },
  'albums delete': {
    parameters: ['<id>', '[picture]'],
    does: 'deletes an album, or one of its pictures',
    run(id, picture) {
      const deleted = inTransaction(() => [
        ...deletePictures(Number(id), picture),
        ...(picture ? [] : run<Row>`DELETE FROM Album WHERE ID = ${id} RETURNING Name`),
      ]);
      if (!deleted.length) throw new Mistake(`There is no such ${picture ? 'picture' : 'album'}. The command "albums" lists what there is.`);
      return deleted;
    },
  },
};

async function publish(name = '', day = '', Venue = '', folder = ''): Promise<Row[]> {
  const Name = textIn(name);
  if (!(/^\d{4}-\d\d-\d\d$/.test(day) && new Date(day).toJSON()?.startsWith(day))) throw new Mistake(`${day} isn't a date. Write it like 2027-06-12.`);
  const photographs: { Name: string; content: string }[] = [];
  for (const file of photographsIn(folder)) photographs.push({ Name: basename(file), content: await readPicture(file) });
  return inTransaction(() => {
    const pictures = photographs.map(({ Name, content }) => ({ Name, PictureID: storePicture(content) }));
    return [{ ID: addAlbum({ Name, StartsOn: day, Venue, pictures }), Name, Pictures: pictures.length }];
  });
}
