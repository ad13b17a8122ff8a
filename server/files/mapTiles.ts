import { Hono } from 'hono';
import { contact } from '../contact';
import { all } from '../database';
import { reportsOn } from '../mistakes';
import { settings } from '../settings';
import { fetchPicture } from './fetchPicture';

interface Place {
  Latitude: number;
  Longitude: number;
}

interface Tile {
  z: number;
  x: number;
  y: number;
}

type Picture = Awaited<ReturnType<typeof fetchPicture>>;

/** How far a map on a phone extends from its place, in tiles. */
const reach = 2;

const isNear =
  ({ z, x, y }: Tile) =>
  ({ Latitude, Longitude }: Place) => {
    const tiles = 2 ** z;
    const latitude = (Latitude * Math.PI) / 180;
    const column = ((Longitude + 180) / 360) * tiles;
    const row = ((1 - Math.asinh(Math.tan(latitude)) / Math.PI) / 2) * tiles;
    return Math.abs(x - Math.floor(column)) <= reach && Math.abs(y - Math.floor(row)) <= reach;
  };

/** Only serves tiles around places that the app shows, so that nobody can use this server for other maps. */
const isShown = (tile: Tile) => [contact(), ...all<Place>`SELECT Latitude, Longitude FROM Event`].some(isNear(tile));

const addressOf = ({ z, x, y }: Tile) => {
  const parts: Record<string, string | number> = { z, x, y, s: 'abc'[(x + y) % 3]! };
  return settings.mapTiles.replace(/\{([zxys])\}/g, (_, part: string) => String(parts[part]));
};

const secondsKept = 7 * 24 * 60 * 60;
const maxKept = 200;
const largestTile = 200 * 1024;

/** Oldest first. */
const kept = new Map<string, { picture: Promise<Picture>; until: number }>();

const site = reportsOn('The map service');

async function fetchTile(address: string): Promise<Picture> {
  const headers = { 'User-Agent': `Gradum (${settings.address})` };
  try {
    const picture = await fetchPicture(address, { most: largestTile, headers, patienceSeconds: 10 });
    site.works();
    return picture;
  } catch (error) {
    site.fails(error as Error);
    return undefined;
  }
}

function pictureOf(tile: Tile): Promise<Picture> {
  const address = addressOf(tile);
  const known = kept.get(address);
  if (known && known.until > Date.now()) return known.picture;
  const picture = fetchTile(address);
  kept.delete(address);
  kept.set(address, { picture, until: Date.now() + secondsKept * 1000 });
  for (const oldest of [...kept.keys()].slice(0, -maxKept)) kept.delete(oldest);
  picture.then((found) => found ?? kept.delete(address));
  return picture;
}

const path = '/map-tiles';

/**
 * Passes map tiles on from their site. That way, the site learns nothing about members. It also makes the maps work on iPhones,
 * whose shell doesn't send the referrer that the site requires.
 */
export const mapTiles = new Hono()
  .get(path, ({ text }) => text(settings.mapTiles && `${path}/{z}/{x}/{y}`))
  .get(`${path}/:z{\\d\\d?}/:x{\\d+}/:y{\\d+}`, async ({ req, body, notFound }) => {
    const tile = { z: Number(req.param('z')), x: Number(req.param('x')), y: Number(req.param('y')) };
    const picture = settings.mapTiles && isShown(tile) ? await pictureOf(tile) : undefined;
    if (!picture?.type.startsWith('image/')) return notFound();
    return body(new Uint8Array(picture.content), 200, { 'Content-Type': picture.type, 'Cache-Control': `public, max-age=${secondsKept}` });
  });
