import { all, one, run } from '../database';

interface Album {
  Name: string;
  /** Written like "2026-10-03". */
  StartsOn: string;
  Venue: string;
  /** In the order in which members see them. */
  pictures: { Name: string; PictureID: number }[];
}

export function addAlbum({ Name, StartsOn, Venue, pictures }: Album): number {
  const { ID } = one<{ ID: number }>`INSERT INTO Album (Name, StartsOn, Venue) VALUES (${Name}, ${StartsOn}, ${Venue}) RETURNING ID`!;
  for (const picture of pictures) run`INSERT INTO AlbumPicture (AlbumID, PictureID, Name) VALUES (${ID}, ${picture.PictureID}, ${picture.Name})`;
  return ID;
}

/** Deletes one picture of an album by its file name or, without a name, all of them. Their addresses stop working. */
export function deletePictures(AlbumID: number, name = ''): { Name: string }[] {
  const deleted = all<{ PictureID: number; Name: string }>`
    SELECT PictureID, Name FROM AlbumPicture WHERE AlbumID = ${AlbumID} AND ${name} IN ('', Name) ORDER BY PictureID`;
  for (const { PictureID } of deleted) run`DELETE FROM Picture WHERE ID = ${PictureID}`;
  return deleted.map(({ Name }) => ({ Name }));
}
