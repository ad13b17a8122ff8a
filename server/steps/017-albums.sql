-- The pictures of an event. It stands by itself, for there are albums of what was never announced in the app.
CREATE TABLE Album (
  ID INTEGER PRIMARY KEY AUTOINCREMENT,
  Name TEXT NOT NULL,
  StartsOn TEXT NOT NULL,
  -- Empty where everything happened on one day.
  EndsOn TEXT NOT NULL DEFAULT '',
  Venue TEXT NOT NULL DEFAULT ''
);

CREATE TABLE AlbumPicture (
  PictureID INTEGER PRIMARY KEY REFERENCES Picture (ID) ON DELETE CASCADE,
  AlbumID INTEGER NOT NULL REFERENCES Album (ID) ON DELETE CASCADE,
  -- That of its file, by which the operator knows it.
  Name TEXT NOT NULL
);
CREATE INDEX PicturesOfAlbum ON AlbumPicture (AlbumID);
