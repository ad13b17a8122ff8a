import sharp from 'sharp';
import { expect, test } from 'vitest';
import { pictureSize } from './pictureSize';

const plain = sharp({ create: { width: 300, height: 40, channels: 3, background: '#da0462' } });

test.each([
  ['a PNG', () => plain.clone().png().toBuffer()],
  ['a GIF', () => plain.clone().gif().toBuffer()],
  ['a JPEG', () => plain.clone().jpeg().toBuffer()],
  [
    'a progressive JPEG with metadata',
    () =>
      plain
        .clone()
        .jpeg({ progressive: true })
        .withExif({ IFD0: { Make: 'A' } })
        .toBuffer(),
  ],
  ['an SVG', async () => Buffer.from('<svg xmlns="http://www.w3.org/2000/svg" width="300" height="40" viewBox="0 0 30 4"></svg>')],
])('the size of %s can be read, unless the file is cut off', async (_, draw) => {
  const content = await draw();
  expect(pictureSize(content)).toEqual([300, 40]);
  for (let length = 0; length < 9; length += 1) expect(pictureSize(content.subarray(0, length))).toBeUndefined();
});
