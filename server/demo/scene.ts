/*
 * Builds a picture as layers of SVG text, from back to front: sky, stars at night, sun, far hills,
 * subject and near hills. The layers share one random source, so the same subject, scheme and seed
 * give the same picture. Their order decides both what covers what and which random numbers each
 * layer gets.
 */
import { type ColourScheme, type Colours, schemes } from './colours';
import { subjects } from './motifs';
import { type Random, randomFrom } from './random';

export type Subject = keyof typeof subjects;

const width = 480;
const height = 320;

/** Draws a landscape with one subject as an SVG, in Base64 text. The seed changes the hills and the sun. */
export function drawScene(subject: Subject, scheme: ColourScheme, seed: number): string {
  const colours = schemes[scheme];
  const random = randomFrom(seed);
  // The stars use up 68 random numbers, so at night the same seed gives other hills.
  const svg = [
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">`,
    `<path fill="${colours.sky}" d="M0 0h${width}v${height}H0z"/>`,
    scheme === 'night' ? stars(colours, random) : '',
    `<circle cx="${random.whole(70, 400)}" cy="${random.whole(62, 92)}" r="${random.whole(34, 50)}" fill="${colours.light}" opacity=".85"/>`,
    `<path fill="${colours.far}" opacity=".4" d="${hills(random, 178, 26)}"/>`,
    `<path fill="${colours.far}" d="${hills(random, 212, 20)}"/>`,
    `<g transform="translate(240 236)">${subjects[subject](colours, random)}</g>`,
    `<path fill="${colours.near}" d="${hills(random, 256, 14)}"/>`,
    `<path fill="${colours.dark}" d="${hills(random, 292, 10)}"/>`,
    '</svg>',
  ].join('');
  return Buffer.from(svg).toString('base64');
}

/** A ridge with soft waves from edge to edge, at about the given height. */
function hills(random: Random, level: number, swing: number): string {
  // Gives 2 or 3, so a wave is 240 or 160 wide.
  const steps = random.whole(2, 4);
  const step = width / steps;
  let up = random.chance(0.5);
  const nextHeight = () => {
    up = !up;
    return Math.round(level + (up ? -1 : 1) * random.between(0.4, 1) * swing);
  };
  let path = `M0 ${height}V${nextHeight()}`;
  for (let at = 1; at <= steps; at++) {
    const end = nextHeight();
    // The control point is as high as the end point, so each curve arrives level, and S mirrors it
    // for the next one, which avoids kinks.
    path += `S${Math.round((at - 0.5) * step)} ${end} ${Math.round(at * step)} ${end}`;
  }
  return `${path}V${height}z`;
}

function stars({ light }: Colours, random: Random): string {
  // A line of length 0 with round ends shows as a dot.
  const all = Array.from({ length: 34 }, () => `M${random.whole(0, width)} ${random.whole(0, 190)}h0`).join('');
  return `<path stroke="${light}" stroke-width="2.4" stroke-linecap="round" opacity=".8" d="${all}"/>`;
}
