import { once } from 'node:events';
import type { AddressInfo } from 'node:net';
import { serve } from '@hono/node-server';
import { Hono } from 'hono';
import { afterAll, expect, test, vi } from 'vitest';
import { HttpBinaryGet } from './socialPictures';
import { socialProviders } from './socialProviders';

const photograph = Buffer.from([0xff, 0xd8, 0xff, 0xe0, 1, 2, 3]);
const files: Record<string, Buffer> = { small: photograph, large: Buffer.concat([photograph, Buffer.alloc(300_000)]), page: Buffer.from('<html>') };
const site = new Hono()
  .get('/pictures/elsewhere', ({ redirect }) => redirect('/secrets/small'))
  .get('/:folder/:file', ({ req, body }) => body(new Uint8Array(files[req.param('file')]!)));
const server = serve({ fetch: site.fetch, port: 0 });
await once(server, 'listening');
const address = `http://localhost:${(server.address() as AddressInfo).port}`;
vi.spyOn(console, 'error').mockImplementation(() => {});

afterAll(() => void server.close());

test.each([
  ['/pictures/small', photograph.toString('base64')],
  ['/pictures/large', ''],
  ['/pictures/page', ''],
  ['/pictures/elsewhere', ''],
  ['/secrets/small', ''],
  ['/pictures/../secrets/small', ''],
])('if a provider\'s pictures are all in /pictures, %s returns "%s"', async (path, expected) => {
  expect(await HttpBinaryGet({ ...socialProviders[0]!, pictures: new RegExp(`^${address}/pictures/`) }, address + path)).toBe(expected);
});

test.each([
  ['Google', 'https://lh3.googleusercontent.com/a/x=s96-c', true],
  ['Google', 'https://googleusercontent.com.evil.example/a', false],
  ['Facebook', 'https://platform-lookaside.fbsbx.com/platform/profilepic/?asid=1', true],
  ['Facebook', 'http://169.254.169.254/.fbsbx.com/', false],
  ['LinkedIn', 'https://media.licdn.com/dms/image/x', true],
  ['Apple', 'https://www.apple.com/a.png', false],
])("%s's picture at %s: %s", (provider, picture, isOwn) => {
  expect(socialProviders.find(({ name }) => name === provider)!.pictures.test(picture)).toBe(isOwn);
});
