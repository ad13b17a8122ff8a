/** In pixels of the original picture. */
export interface PictureArea {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Cuts out part of a picture. Both are Base64 text; the result is a JPEG. */
export async function cutPicture(content: string, { x, y, width, height }: PictureArea): Promise<string> {
  const picture = new Image();
  picture.src = `data:;base64,${content}`;
  await picture.decode();
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  canvas.getContext('2d')!.drawImage(picture, x, y, width, height, 0, 0, width, height);
  return canvas.toDataURL('image/jpeg', 0.92).split(',')[1]!;
}
