import { Hono } from 'hono';
import { secureHeaders } from 'hono/secure-headers';
import { largestPicture } from '../../app/runtime/records/sizes';
import { demand } from '../calls/replies';
import { all, inTransaction, one, run } from '../database';
import { isGif, isPicture, pictureMimetype } from './fileTypes';
import { pictureSize } from './pictureSize';

/** The end of a picture's address. It contains the size, so that the app knows the proportions before it has loaded the picture. */
function sizeInAddress(base64: string): string {
  const size = pictureSize(Buffer.from(base64, 'base64'));
  return size ? `-${size.join('x')}` : '';
}

/** Stores a picture, given as Base64 text, and returns its id. Its address is in the column `Address`. */
export function storePicture(content: string): number {
  return one<{ ID: number }>`
    INSERT INTO Picture (Key, Content) VALUES (lower(hex(randomblob(16))) || ${sizeInAddress(content)}, ${content}) RETURNING ID`!.ID;
}

/** Adds the size to the addresses of older pictures in posts. */
export function addSizesToAddresses(): void {
  inTransaction(() => {
    for (const { ID } of all<{ ID: number }>`SELECT Picture.ID FROM Post JOIN Picture ON Picture.ID = PictureID WHERE Key NOT LIKE '%x%'`) {
      const { Content } = one<{ Content: string }>`SELECT Content FROM Picture WHERE ID = ${ID}`!;
      run`UPDATE Picture SET Key = Key || ${sizeInAddress(Content)} WHERE ID = ${ID}`;
    }
  });
}

/** Like `storePicture`, but for a picture from a member, which may be any kind of file. */
export function storePhotograph(base64: string): number {
  const content = Buffer.from(base64, 'base64');
  demand(isPicture(content), 'Please choose a picture: .png, .jpg or .jpeg.');
  return storePicture(base64);
}

/** Like `storePhotograph`, but also accepts GIFs, which may be larger than other pictures. */
export function storePostPicture(base64: string): number {
  const content = Buffer.from(base64, 'base64');
  if (isGif(content)) return storePicture(base64);
  demand(content.length <= largestPicture, 'Please choose a smaller picture.');
  return storePhotograph(base64);
}

export const pictures = new Hono();

// If somebody opens an SVG directly, it can't run scripts or load anything.
pictures.use(
  '/pictures/*',
  secureHeaders({ crossOriginResourcePolicy: 'cross-origin', contentSecurityPolicy: { defaultSrc: ["'none'"], styleSrc: ["'unsafe-inline'"], sandbox: [] } }),
);

pictures.get('/pictures/:key', (context) => {
  const picture = one<{ Content: string }>`SELECT Content FROM Picture WHERE Key = ${context.req.param('key')}`;
  if (!picture) return context.text('There is no such picture.', 404);
  const content = Buffer.from(picture.Content, 'base64');
  return context.body(new Uint8Array(content), 200, {
    'Content-Type': pictureMimetype(content),
    'Cache-Control': 'private, max-age=31536000, immutable',
  });
});
