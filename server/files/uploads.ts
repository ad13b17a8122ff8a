import { randomBytes } from 'node:crypto';
import { Hono } from 'hono';
import { CallFailed } from '../../app/runtime/calls/serverCall';
import { attachment } from '../../app/runtime/records/sizes';
import { upTo } from '../calls/requestSize';
import { all, run } from '../database';
import { documentMimetype } from './fileTypes';
import { fileAddress, storeFile } from './storedFiles';

const lifetime = 10 * 60 * 1000;

/** Upload addresses that were given to members, by their secret last part. Each can be used for one file. */
const issued = new Map<string, { memberId: number; until: number }>();

const path = '/uploads/';

export function issueUploadAddress(memberId: number): string {
  for (const [key, { until }] of issued) if (until < Date.now()) issued.delete(key);
  const key = randomBytes(24).toString('base64url');
  issued.set(key, { memberId, until: Date.now() + lifetime });
  return path + key;
}

/** Stores a file that was uploaded to one of these addresses, and returns the address where it can be read. */
export function takeUpload(address: string, Name: string, Content: Buffer): string {
  const key = address.slice(path.length);
  const upload = address.startsWith(path) ? issued.get(key) : undefined;
  if (!upload || upload.until < Date.now()) throw new CallFailed('refused', 'This upload address is unknown or has expired');
  if (!Content.length || Content.length > attachment.most) throw new CallFailed('malformed', 'The file is empty or too large');
  issued.delete(key);
  const Mimetype = documentMimetype(Name, Content) ?? 'application/octet-stream';
  const { ID, Key } = storeFile(upload.memberId, { Name, Mimetype, Content }, key);
  run`INSERT INTO UnusedFile (FileID) VALUES (${ID})`;
  return fileAddress(Key);
}

/** The files that a member has uploaded to these addresses. */
export function filesSentTo(memberId: number, addresses: string[]): { ID: number }[] {
  const keys = addresses.filter((address) => address.startsWith(path)).map((address) => address.slice(path.length));
  return all`SELECT ID FROM StoredFile WHERE OwnerID = ${memberId} AND Key IN (SELECT value FROM json_each(${JSON.stringify(keys)}))`;
}

export const uploads = new Hono();

/** Accepts a multipart form with one file in the field "file". */
uploads.post(`${path}:key`, upTo(attachment.most + 10_000), async (context) => {
  const { file } = await context.req.parseBody().catch(() => {
    throw new CallFailed('malformed', "The request isn't a form");
  });
  if (!(file instanceof File)) throw new CallFailed('malformed', 'The form has no file');
  return context.json({ address: takeUpload(context.req.path, file.name, Buffer.from(await file.arrayBuffer())) });
});
