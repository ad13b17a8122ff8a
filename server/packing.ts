import { promisify } from 'node:util';
import { gzip } from 'node:zlib';
import type { Context } from 'hono';

const pack = promisify(gzip);
const shortest = 1024;

/** Packs long answers lightly: that takes a third of the usual time, for hardly more bytes. */
export async function sendPacked(context: Context, content: string | Uint8Array<ArrayBuffer>, type: string): Promise<Response> {
  context.header('Content-Type', type);
  context.header('Vary', 'Accept-Encoding', { append: true });
  if (content.length < shortest || !context.req.header('Accept-Encoding')?.includes('gzip')) return context.body(content);
  context.header('Content-Encoding', 'gzip');
  return context.body(new Uint8Array(await pack(content, { level: 1 })));
}
