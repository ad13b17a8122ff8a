import { useState } from 'react';
import { type Album, albums } from '../Gm_Gallery_MCS/GetGallery';
import { useAnswer } from '../runtime/questions/answer';
import { listIn } from '../runtime/questions/listState';
import { Stack } from '../ui/frames/Stack';
import { NothingHere } from '../ui/lists/NothingHere';
import { StatedList } from '../ui/lists/StatedList';
import { ReunionScene } from '../ui/pictures/Scene';
import { AlbumCard, AlbumsToCome } from './AlbumCard';
import { Carousel } from './Carousel';

/** The open album, and the picture that is shown first. */
interface OpenAlbum {
  EventsList: Album['Files'];
  SelImgNo: number;
}

/** The pictures of past events, album by album. */
export function Sports_Gallery() {
  const [open, OpenPopup] = useState<OpenAlbum>();
  return (
    <>
      <StatedList
        list={listIn(useAnswer(albums), (all) => all)}
        empty={<NothingHere Scene={ReunionScene}>No albums yet. You'll find the pictures of our events here.</NothingHere>}
        skeleton={<AlbumsToCome />}
      >
        {(all) => (
          <Stack>
            {all.map((album) => (
              <AlbumCard key={album.Evntid} album={album} pictureOnClick={(SelImgNo) => OpenPopup({ EventsList: album.Files, SelImgNo })} />
            ))}
          </Stack>
        )}
      </StatedList>
      {open && <Carousel {...open} ClosePopup={() => OpenPopup(undefined)} />}
    </>
  );
}
