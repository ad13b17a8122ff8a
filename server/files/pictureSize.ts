import { pictureMimetype } from './fileTypes';

type Size = [width: number, height: number];

const readers: Record<string, (content: Buffer) => Size | undefined> = {
  'image/png': (content) => (content.length < 24 ? undefined : [content.readUInt32BE(16), content.readUInt32BE(20)]),
  'image/gif': (content) => (content.length < 10 ? undefined : [content.readUInt16LE(6), content.readUInt16LE(8)]),
  'image/jpeg': sizeOfJpeg,
  'image/svg+xml': sizeOfDrawing,
};

/** Parts of a JPEG whose markers look like those of a frame, but aren't. */
const otherParts = [0xc4, 0xc8, 0xcc];

/** The size is in the frame's header. Each part before it states its length, so it can be skipped. */
function sizeOfJpeg(content: Buffer): Size | undefined {
  let at = 2;
  while (at + 9 <= content.length && content[at] === 0xff) {
    const part = content[at + 1]!;
    if (part >= 0xc0 && part <= 0xcf && !otherParts.includes(part)) return [content.readUInt16BE(at + 7), content.readUInt16BE(at + 5)];
    at += 2 + content.readUInt16BE(at + 2);
  }
  return undefined;
}

function sizeOfDrawing(content: Buffer): Size | undefined {
  const [, width, height] = /^<svg [^>]*?width="(\d+)" height="(\d+)"/.exec(content.toString('latin1', 0, 300)) ?? [];
  return width && height ? [Number(width), Number(height)] : undefined;
}

/** Width and height in pixels; `undefined` if the file doesn't contain them. */
export const pictureSize = (content: Buffer) => readers[pictureMimetype(content)]!(content);
