import { useState } from 'react';
import { GetGallery } from '../Gm_Gallery_MCS/GetGallery';
import { EventGalleryListItem } from '../Gm_MediaAndGalleryManagement_IS/gallery';
import { listIn, useKeptAnswer } from '../runtime/questions/keptAnswers';
import { list, type Value } from '../runtime/records/record';
import { Stack } from '../ui/Stack';
import { StatedList } from '../ui/StatedList';
import { AlbumCard, AlbumsToCome } from './AlbumCard';
import { Carousel } from './Carousel';

/** An album that is open, at one of its pictures. */
interface OpenAlbum {
  EventsList: Value<typeof EventGalleryListItem>['Files'];
  SelImgNo: number;
}

/** The pictures of the group's events. */
export function Sports_Gallery() {
  const GalleryList = useKeptAnswer('albums', list(EventGalleryListItem), GetGallery);
  const [open, OpenPopup] = useState<OpenAlbum>();
  return (
    <>
      <StatedList list={listIn(GalleryList, (albums) => albums)} empty="No albums yet." skeleton={<AlbumsToCome />}>
        {(albums) => (
          <Stack>
            {albums.map((album) => (
              <AlbumCard key={album.Evntid} album={album} pictureOnClick={(SelImgNo) => OpenPopup({ EventsList: album.Files, SelImgNo })} />
            ))}
          </Stack>
        )}
      </StatedList>
      {open && <Carousel {...open} ClosePopup={() => OpenPopup(undefined)} />}
    </>
  );
}
