import { ImageViewer, type MultiImageViewerRef } from 'antd-mobile';
import { ChevronLeft, ChevronRight } from 'lucide-react';
import { useRef, useState } from 'react';
import type { Album } from '../Gm_Gallery_MCS/GetGallery';
import { IconButton } from '../ui/buttons/IconButton';
import { DarkRoom, PictureInDark } from '../ui/pictures/EnlargedPicture';
import styles from './Carousel.module.css';

interface CarouselProps {
  EventsList: Album['Files'];
  /** The picture that is shown first, counted from 0. */
  SelImgNo: number;
  ClosePopup(): void;
}

/** An album's pictures in full screen: swipe between them, pinch to zoom. */
export function Carousel({ EventsList, SelImgNo, ClosePopup }: CarouselProps) {
  const viewer = useRef<MultiImageViewerRef>(null);
  const [shown, CarouselOnItemChange] = useState(SelImgNo);
  const last = EventsList.length - 1;
  const nameOf = (place: number) => `Picture ${place + 1} of ${EventsList.length}`;
  return (
    <DarkRoom label="Pictures" onClose={ClosePopup}>
      <ImageViewer.Multi
        ref={viewer}
        visible
        images={EventsList.map(({ Fileurl }) => Fileurl)}
        defaultIndex={SelImgNo}
        onIndexChange={CarouselOnItemChange}
        imageRender={(picture, { ref, index }) => <PictureInDark ref={ref} picture={picture} description={nameOf(index)} />}
        getContainer={null}
      />
      <output className="visually-hidden">{nameOf(shown)}</output>
      <div className={styles.controls}>
        {shown > 0 ? <IconButton Icon={ChevronLeft} label="Previous picture" onClick={() => viewer.current?.swipeTo(shown - 1)} /> : <span />}
        {shown < last && <IconButton Icon={ChevronRight} label="Next picture" onClick={() => viewer.current?.swipeTo(shown + 1)} />}
      </div>
    </DarkRoom>
  );
}
