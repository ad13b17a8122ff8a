import { randomBytes } from 'node:crypto';
import { Hono } from 'hono';
import { expire } from '../calls/expiry';
import { demand } from '../calls/replies';
import { one, sql } from '../database';
import { signatures } from '../secret';

interface Document {
  Name: string;
  Mimetype: string;
  Content: Buffer;
}

/** Types that browsers can show safely. Everything else is only offered for download. */
const shownTypes = ['image/png', 'image/jpeg', 'image/gif', 'image/webp', 'application/pdf'];

const { sign, isOf } = signatures('document secret');
const today = () => Math.floor(Date.now() / (24 * 60 * 60 * 1000));

/** An address that is valid until the end of tomorrow. It stays the same all day, so that lists containing it don't change. */
export function fileAddress(key: string): string {
  const lastDay = today() + 1;
  return `/files/${key}?until=${lastDay}&proof=${sign(`${key} ${lastDay}`)}`;
}

const maxFiles = 500;
const maxBytes = 200_000_000;

/** Documents of applications that were never sent. Deleting a large document takes a millisecond, so they are deleted one at a time. */
const isAbandoned = sql`ID IN (SELECT FileID FROM UnusedFile WHERE UploadedOn < datetime('now', '-1 day'))`;
expire(sql`StoredFile`, sql`ID`, isAbandoned, 1);

/** Stores a member's document. Only people who get its address can read it. */
export function storeFile(OwnerID: number, { Name, Mimetype, Content }: Document, Key = randomBytes(24).toString('base64url')): { ID: number; Key: string } {
  const { Files, Bytes } = one<{ Files: number; Bytes: number }>`
    SELECT count(*) AS Files, ifnull(sum(length(Content)), 0) AS Bytes FROM StoredFile
    WHERE OwnerID = ${OwnerID} AND NOT ${isAbandoned}`!;
  demand(Files < maxFiles && Bytes + Content.length <= maxBytes, "There's no room for more documents. Please delete some first.");
  return one<{ ID: number; Key: string }>`
    INSERT INTO StoredFile (Key, OwnerID, Name, Mimetype, Content)
    VALUES (${Key}, ${OwnerID}, ${Name}, ${Mimetype}, ${Content})
    RETURNING ID, Key`!;
}

export const storedFiles = new Hono();

storedFiles.get('/files/:key', (context) => {
  const key = context.req.param('key');
  const { until = '', proof = '' } = context.req.query();
  if (Number(until) < today() || !isOf(`${key} ${until}`, proof)) return context.text('This link has expired. Please open the document in Gradum again.', 403);
  const file = one<Document>`SELECT Name, Mimetype, Content FROM StoredFile WHERE Key = ${key}`;
  if (!file) return context.text('There is no such document.', 404);
  const isShown = shownTypes.includes(file.Mimetype);
  return context.body(new Uint8Array(file.Content), 200, {
    'Content-Type': isShown ? file.Mimetype : 'application/octet-stream',
    'Content-Disposition': `${isShown ? 'inline' : 'attachment'}; filename*=UTF-8''${encodeURIComponent(file.Name)}`,
    // The phone may be shared, so the browser must not store the document.
    'Cache-Control': 'no-store',
  });
});
