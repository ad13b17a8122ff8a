import { useState } from 'react';
import EasyCrop from 'react-easy-crop';
import type { PictureArea } from '../platform/cutPicture';
import { pictureAddress } from './Picture';

interface CropAreaProps {
  picture: string;
  /** Width to height. */
  ratio: number;
  isRound: boolean;
  onArea(area: PictureArea): void;
}

/** The picture under the finger. It always fills the frame that is cut out. */
export default function CropArea({ picture, ratio, isRound, onArea }: CropAreaProps) {
  const [crop, setCrop] = useState({ x: 0, y: 0 });
  const [zoom, setZoom] = useState(1);
  return (
    <EasyCrop
      image={pictureAddress(picture)}
      aspect={ratio}
      cropShape={isRound ? 'round' : 'rect'}
      crop={crop}
      zoom={zoom}
      maxZoom={4}
      onCropChange={setCrop}
      onZoomChange={setZoom}
      onCropComplete={(_, area) => onArea(area)}
      cropperProps={{ role: 'group', 'aria-label': 'The part of the picture that stays' }}
      mediaProps={{ alt: '' }}
      style={{ cropAreaStyle: { border: '3px solid #ffffff', color: 'rgb(27 36 48 / 60%)' } }}
    />
  );
}
