/*
 * Holds the position and zoom of a picture behind a fixed frame, and reports the part inside the
 * frame through `onArea`. Dragging, pinching, the slider and the four buttons all change the same
 * `crop` and `zoom`, which go back into `EasyCrop` as props. The sizes that `EasyCrop` measures
 * are kept too, because the buttons need them to stop at the edges. `Cropper` loads this component
 * with `lazy`, which needs the default export.
 */
import { ArrowDown, ArrowLeft, ArrowRight, ArrowUp } from 'lucide-react';
import { useState } from 'react';
import EasyCrop, { type Size } from 'react-easy-crop';
import type { PictureArea } from '../../platform/cutPicture';
import { IconButton } from '../buttons/IconButton';
import styles from './Cropper.module.css';
import { pictureAddress } from './Picture';

interface CropAreaProps {
  picture: string;
  /** Width divided by height. */
  ratio: number;
  isRound: boolean;
  /**
   * Gets the second argument of `onCropAreaChange`, which is in pixels of the picture; the first
   * is in percent.
   */
  onArea(area: PictureArea): void;
}

const largestZoom = 4;
/** In pixels. */
const step = 16;

const ways = [
  { Icon: ArrowLeft, label: 'Move left', x: -step, y: 0 },
  { Icon: ArrowUp, label: 'Move up', x: 0, y: -step },
  { Icon: ArrowDown, label: 'Move down', x: 0, y: step },
  { Icon: ArrowRight, label: 'Move right', x: step, y: 0 },
];

/**
 * Until both sizes have been measured, the limit in `move` is 0, so the buttons leave the picture
 * centred.
 */
const nothing: Size = { width: 0, height: 0 };

/** Lets the user drag and zoom the picture, or move it with buttons. It always fills the frame. */
export default function CropArea({ picture, ratio, isRound, onArea }: CropAreaProps) {
  const [crop, setCrop] = useState({ x: 0, y: 0 });
  const [zoom, setZoom] = useState(1);
  const [whole, setWhole] = useState(nothing);
  const [frame, setFrame] = useState(nothing);

  function move(x: number, y: number): void {
    const within = (place: number, side: keyof Size) => {
      // A position of 0 is centred, so half of what sticks out of the frame is the limit on each
      // side. With a picture 400 wide, a zoom of 2 and a frame of 300, it is (800 - 300) / 2 =
      // 250: a step from 240 to 256 ends at 250.
      const most = (whole[side] * zoom - frame[side]) / 2;
      return Math.min(Math.max(place, -most), most);
    };
    setCrop({ x: within(crop.x + x, 'width'), y: within(crop.y + y, 'height') });
  }

  return (
    <>
      <div className={styles.area}>
        <EasyCrop
          image={pictureAddress(picture)}
          aspect={ratio}
          cropShape={isRound ? 'round' : 'rect'}
          crop={crop}
          zoom={zoom}
          maxZoom={largestZoom}
          keyboardStep={step}
          onCropChange={setCrop}
          onZoomChange={setZoom}
          onCropAreaChange={(_, area) => onArea(area)}
          setMediaSize={setWhole}
          setCropSize={setFrame}
          cropperProps={{ role: 'group', 'aria-label': 'The part of the picture to keep' }}
          mediaProps={{ alt: '' }}
          style={{ cropAreaStyle: { border: '3px solid #ffffff', color: 'rgb(27 36 48 / 60%)' } }}
        />
      </div>
      <div className={styles.tools}>
        {ways.map(({ x, y, ...way }) => (
          <IconButton key={way.label} {...way} onClick={() => move(x, y)} />
        ))}
        <input type="range" aria-label="Zoom" min={1} max={largestZoom} step={0.1} value={zoom} onChange={({ target }) => setZoom(target.valueAsNumber)} />
      </div>
    </>
  );
}
