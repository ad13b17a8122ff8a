import { type Random, randomFrom } from './random';
import { subjects } from './subjects';

export interface Colours {
  sky: string;
  /** The sun or the moon, and whatever it shines on. */
  light: string;
  far: string;
  near: string;
  dark: string;
  /** For the one thing that should catch the eye. */
  spark: string;
}

const schemes = {
  rose: { sky: '#fbd2e1', light: '#fff4f8', far: '#da0462', near: '#7d0b46', dark: '#4a0f35', spark: '#ffc45c' },
  teal: { sky: '#c8f0ec', light: '#f3fcfb', far: '#3cc9c0', near: '#17808a', dark: '#12505b', spark: '#ff7a9c' },
  blue: { sky: '#dbe7f6', light: '#f8fbff', far: '#7fa6dd', near: '#3a619f', dark: '#233d69', spark: '#ff9a5c' },
  sunset: { sky: '#ffdcab', light: '#fff6e8', far: '#f78fa4', near: '#9a4f8c', dark: '#5d2c59', spark: '#ffe27a' },
  green: { sky: '#e2f1d4', light: '#fbfef6', far: '#8fc56f', near: '#478045', dark: '#284a2b', spark: '#ff8f6b' },
  gold: { sky: '#fdebc4', light: '#fffbf1', far: '#f0b648', near: '#c0682a', dark: '#6d3516', spark: '#da0462' },
  violet: { sky: '#e5dffb', light: '#faf8ff', far: '#a18de6', near: '#5f4db8', dark: '#372b79', spark: '#ffcf66' },
  night: { sky: '#26356b', light: '#fdf1cf', far: '#40589c', near: '#1d2a5a', dark: '#101839', spark: '#ffcf66' },
} satisfies Record<string, Colours>;

export type ColourScheme = keyof typeof schemes;
export type Subject = keyof typeof subjects;

const width = 480;
const height = 320;

/** A landscape with one thing in it, as Base64 text of an SVG. Another seed gives other hills and another sun. */
export function drawScene(subject: Subject, scheme: ColourScheme, seed: number): string {
  const colours = schemes[scheme];
  const random = randomFrom(seed);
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

/** A ridge at about this height, from one edge to the other, that swings up and down in soft waves. */
function hills(random: Random, level: number, swing: number): string {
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
    path += `S${Math.round((at - 0.5) * step)} ${end} ${Math.round(at * step)} ${end}`;
  }
  return `${path}V${height}z`;
}

function stars({ light }: Colours, random: Random): string {
  const all = Array.from({ length: 34 }, () => `M${random.whole(0, width)} ${random.whole(0, 190)}h0`).join('');
  return `<path stroke="${light}" stroke-width="2.4" stroke-linecap="round" opacity=".8" d="${all}"/>`;
}
