import { once } from 'node:events';
import type { AddressInfo } from 'node:net';
import { serve } from '@hono/node-server';
import { Hono } from 'hono';
import { afterAll, expect, test, vi } from 'vitest';
import { changeContact, contact } from '../contact';
import { settings } from '../settings';
import { address } from '../testServer';

const asked: string[] = [];
const site = new Hono().get('/:server/:z/:x/:y', ({ req, body }) => {
  asked.push(`${req.path} for ${req.header('User-Agent')}`);
  return body('a tile', 200, { 'Content-Type': 'image/png' });
});
const server = serve({ fetch: site.fetch, port: 0 });
await once(server, 'listening');
afterAll(() => void server.close());
settings.mapTiles = `http://localhost:${(server.address() as AddressInfo).port}/{s}/{z}/{x}/{y}.png`;

async function statusOf(z: number, x: number, y: number): Promise<number> {
  const template = await (await fetch(`${address}/map-tiles`)).text();
  const path = template.replace('{z}', `${z}`).replace('{x}', `${x}`).replace('{y}', `${y}`);
  return (await fetch(address + path)).status;
}

test('the server fetches each tile around a place that the app shows once, and no other tiles', async () => {
  changeContact({ ...contact(), Latitude: 51.4472, Longitude: -2.6071 });
  for (const _ of ['first', 'again']) expect(await statusOf(15, 16146, 10904)).toBe(200);
  expect(asked).toEqual([`/c/15/16146/10904.png for Gradum (${settings.address})`]);
  for (const [z, x, y] of [
    [15, 16150, 10904],
    [15, 16146, 10800],
    [14, 16146, 10904],
  ] as const)
    expect(await statusOf(z, x, y)).toBe(404);
  expect(asked).toHaveLength(1);
});

test('a failing map service is logged once, and again if it fails after it has worked', async () => {
  changeContact({ ...contact(), Latitude: 51.4472, Longitude: -2.6071 });
  const told = vi.spyOn(console, 'error').mockReturnValue();
  const { mapTiles } = settings;
  for (const [site, status, lines] of [
    ['http://localhost:1/', 404, 1],
    ['http://localhost:1/', 404, 1],
    [mapTiles, 200, 1],
    ['http://localhost:1/', 404, 2],
  ] as const) {
    settings.mapTiles = site;
    expect(await statusOf(14, 8073, 5452)).toBe(status);
    expect(told).toHaveBeenCalledTimes(lines);
  }
  expect(told).toHaveBeenCalledWith(expect.stringContaining('The map service is failing: '));
});
