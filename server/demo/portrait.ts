import { createAvatar } from '@dicebear/core';
import * as notionists from '@dicebear/notionists';
import type { Random } from './random';

export type Look = 'woman' | 'man' | 'headscarf' | 'turban';

type Options = notionists.Options;
const variants = <Part extends 'body' | 'brows' | 'eyes' | 'glasses' | 'hair' | 'lips' | 'nose'>(numbers: string) =>
  numbers.split(' ').map((number) => `variant${number}`) as NonNullable<Options[Part]>;

const hair: Record<Look, Options['hair']> = {
  woman: variants<'hair'>('02 04 08 10 11 20 23 28 29 30 36 37 39 41 43 47 48 57 58'),
  man: variants<'hair'>('01 03 05 06 07 09 13 15 16 17 18 19 21 22 25 27 31 33 34 35 38 44 49 52 54 55 56'),
  headscarf: variants<'hair'>('62 63'),
  turban: variants<'hair'>('61'),
};

/** Draws a friendly face as an SVG, in Base64 text. It only uses smiling mouths, and clothes that don't need much code to draw. */
export function drawPortrait(look: Look, random: Random): string {
  const isMan = look === 'man' || look === 'turban';
  const svg = createAvatar(notionists, {
    seed: String(random.whole(0, 1e9)),
    backgroundColor: ['d9f4f2'],
    hair: hair[look],
    body: variants<'body'>('07 08 09 10 11 12 13 14 16 17 19 20 21 23 25'),
    lips: variants<'lips'>('03 05 06 07 14 17 22 23 25 30'),
    eyes: variants<'eyes'>('03 04 05'),
    brows: variants<'brows'>('01 04 05 06 07 08 09 10 12'),
    glasses: variants<'glasses'>('03 08 11'),
    glassesProbability: 18,
    beardProbability: isMan ? 22 : 0,
    gestureProbability: 0,
    bodyIconProbability: 0,
  }).toString();
  return Buffer.from(shortened(svg)).toString('base64');
}

/** Rounds the coordinates and removes empty parts, which makes the file a third smaller. At 1744 by 1744 units, nobody sees the difference. */
function shortened(svg: string): string {
  return svg
    .replace(/<metadata.*?<\/mask><g mask="[^"]*">/, '<g>')
    .replace(/<g transform="[^"]*"><\/g>/g, '')
    .replace(/-?\d*\.\d+/g, (number, at, whole) => {
      const rounded = Math.round(Number(number));
      return rounded >= 0 && /\d/.test(whole[at - 1]) ? ` ${rounded}` : String(rounded);
    });
}
