-- The pictures of an event. Not linked to Event, because some albums are of events that were never in the app.
CREATE TABLE Album (
  ID INTEGER PRIMARY KEY AUTOINCREMENT,
  Name TEXT NOT NULL,
  StartsOn TEXT NOT NULL,
  -- Empty if the event took one day.
  EndsOn TEXT NOT NULL DEFAULT '',
  Venue TEXT NOT NULL DEFAULT ''
);

CREATE TABLE AlbumPicture (
  PictureID INTEGER PRIMARY KEY REFERENCES Picture (ID) ON DELETE CASCADE,
  AlbumID INTEGER NOT NULL REFERENCES Album (ID) ON DELETE CASCADE,
  -- The name of the picture's file, which the operator uses to refer to it.
  Name TEXT NOT NULL
);
CREATE INDEX PicturesOfAlbum ON AlbumPicture (AlbumID);
