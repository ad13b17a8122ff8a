import { Get_Event } from '../../app/Gm_Gallery_MCS/serverActions';
import type { EventGalleryListItem, FileItem } from '../../app/Gm_MediaAndGalleryManagement_IS/gallery';
import type { Value } from '../../app/runtime/records/record';
import { answer } from '../calls/answer';
import { success } from '../calls/replies';
import { all } from '../database';

type Album = Omit<Value<typeof EventGalleryListItem>, 'Files'>;
type File = Value<typeof FileItem> & { AlbumID: number };

answer(Get_Event, () => {
  const albums = all<Album>`
    SELECT ID AS Evntid, Name AS Eventname, StartsOn AS Startdate, EndsOn AS Enddate, Venue FROM Album ORDER BY StartsOn DESC, ID DESC`;
  const filesOf = new Map(albums.map(({ Evntid }) => [Evntid, [] as File[]]));
  const files = all<File>`
    SELECT AlbumID, Name AS Filename, Picture.Address AS Fileurl FROM AlbumPicture JOIN Picture ON Picture.ID = PictureID ORDER BY PictureID`;
  for (const file of files) filesOf.get(file.AlbumID)!.push(file);
  return { Response: success({ EventGalleryList: albums.map((album) => ({ ...album, Files: filesOf.get(album.Evntid) })) }) };
});
