import { extname } from 'node:path';

interface FileType {
  extensions: string[];
  mimetype: string;
  /** The first bytes of every file of this type. */
  start: number[];
}

const pictureTypes: FileType[] = [
  { extensions: ['.jpg', '.jpeg'], mimetype: 'image/jpeg', start: [0xff, 0xd8, 0xff] },
  { extensions: ['.png'], mimetype: 'image/png', start: [0x89, 0x50, 0x4e, 0x47] },
];

const gif: FileType = { extensions: ['.gif'], mimetype: 'image/gif', start: [0x47, 0x49, 0x46, 0x38] };

const documentTypes: FileType[] = [
  ...pictureTypes,
  { extensions: ['.pdf'], mimetype: 'application/pdf', start: [0x25, 0x50, 0x44, 0x46] },
  { extensions: ['.doc'], mimetype: 'application/msword', start: [0xd0, 0xcf, 0x11, 0xe0] },
  { extensions: ['.docx'], mimetype: 'application/vnd.openxmlformats-officedocument.wordprocessingml.document', start: [0x50, 0x4b, 0x03, 0x04] },
];

const begins = (content: Uint8Array) => (type: FileType) => type.start.every((byte, index) => content[index] === byte);

export function isPicture(content: Uint8Array): boolean {
  return pictureTypes.some(begins(content));
}

export const isGif = (content: Uint8Array) => begins(content)(gif);

/** Members and operators can upload only photographs and GIFs, so anything else is one of our own drawings. */
export function pictureMimetype(content: Uint8Array): string {
  return [...pictureTypes, gif].find(begins(content))?.mimetype ?? 'image/svg+xml';
}

/** The type of a document; `undefined` if its name and its contents don't match, or if the type isn't allowed. */
export function documentMimetype(name: string, content: Uint8Array): string | undefined {
  return documentTypes.filter(begins(content)).find(({ extensions }) => extensions.includes(extname(name).toLowerCase()))?.mimetype;
}
