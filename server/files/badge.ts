/** The capitals of Figtree Bold as paths, 100 units high, because SVG pictures can't use the app's font. */
const letters: Record<string, { width: number; path: string }> = {
  A: { width: 103, path: 'M1 0L40-100H63L102 0H80L72-20H32L24 0ZM39-39H65L52-73Z' },
  B: {
    width: 88,
    path: 'M10 0V-100H45Q55-100 63-97Q71-94 75-87Q79-81 79-71Q79-66 76-61Q74-56 69-53Q75-49 79-43Q83-37 83-29Q83-20 79-13Q74-7 67-3Q59 0 49 0ZM31-19H47Q54-19 57-22Q61-25 61-31Q61-36 57-40Q53-43 46-43H31ZM31-60H45Q50-60 54-63Q58-66 58-72Q58-77 54-80Q50-83 43-83H31Z',
  },
  C: {
    width: 104,
    path: 'M55 2Q40 2 29-5Q18-12 11-23Q5-35 5-50Q5-65 11-77Q18-88 29-95Q40-102 55-102Q65-102 74-98Q83-94 90-88Q97-81 100-72L80-65Q78-70 74-74Q70-78 66-80Q61-82 55-82Q47-82 40-78Q34-74 30-67Q26-60 26-50Q26-41 30-33Q34-26 40-22Q47-18 55-18Q61-18 66-20Q71-22 75-26Q78-30 81-35L101-28Q97-20 90-13Q84-6 75-2Q66 2 55 2Z',
  },
  D: {
    width: 100,
    path: 'M10 0V-100H43Q58-100 70-94Q82-87 89-76Q96-65 96-50Q96-35 89-24Q82-13 70-6Q58 0 43 0ZM32-20H43Q49-20 55-22Q61-25 65-29Q69-33 72-38Q74-44 74-50Q74-56 72-62Q69-67 65-71Q61-75 55-78Q49-80 43-80H32Z',
  },
  E: { width: 84, path: 'M10 0V-100H74V-81H32V-60H68V-41H32V-19H75V0Z' },
  F: { width: 80, path: 'M10 0V-100H75V-81H32V-59H68V-39H32V0Z' },
  G: {
    width: 106,
    path: 'M57 2Q42 2 30-5Q18-12 11-23Q5-35 5-50Q5-65 11-77Q18-88 30-95Q42-102 57-102Q66-102 74-99Q82-96 88-91Q94-87 98-80L80-70Q78-73 74-76Q70-79 66-81Q61-82 57-82Q48-82 41-78Q34-74 30-67Q26-60 26-50Q26-41 30-33Q34-26 41-22Q48-18 57-18Q64-18 70-20Q75-23 78-27Q81-32 82-38H59V-54H102V-41Q102-27 96-18Q90-8 80-3Q70 2 57 2Z',
  },
  H: { width: 107, path: 'M10 0V-100H32V-61H75V-100H97V0H75V-41H32V0Z' },
  I: { width: 42, path: 'M10 0V-100H32V0Z' },
  J: {
    width: 80,
    path: 'M34 2Q26 2 20 0Q14-3 10-7Q6-11 4-16Q2-20 1-24L19-31Q22-24 25-21Q29-17 34-17Q39-17 42-19Q46-21 48-25Q50-29 50-36V-100H71V-30Q71-23 69-17Q66-11 61-7Q56-2 49 0Q42 2 34 2Z',
  },
  K: { width: 97, path: 'M10 0V-100H31V-62L67-100H94L52-55L96 0H69L38-40L31-32V0Z' },
  L: { width: 77, path: 'M10 0V-100H32V-19H75V0Z' },
  M: { width: 123, path: 'M10 0V-100H34L61-59L89-100H113V0H91V-67L62-23L32-67V0Z' },
  N: { width: 110, path: 'M10 0V-100H33L79-36V-100H100V0H79L32-66V0Z' },
  O: {
    width: 113,
    path: 'M57 2Q41 2 30-5Q18-12 11-23Q5-35 5-50Q5-65 11-77Q18-88 30-95Q41-102 56-102Q72-102 83-95Q95-88 102-77Q108-65 108-50Q108-35 102-23Q95-12 83-5Q72 2 57 2ZM57-18Q65-18 72-22Q79-26 83-33Q86-40 86-50Q86-59 83-67Q79-74 72-78Q65-82 56-82Q48-82 41-78Q34-74 30-67Q26-59 26-50Q26-40 30-33Q34-26 41-22Q48-18 57-18Z',
  },
  P: {
    width: 87,
    path: 'M10 0V-100H49Q59-100 68-96Q76-91 80-84Q85-76 85-66Q85-56 81-49Q76-41 68-37Q60-32 50-32H32V0ZM32-52H49Q55-52 59-56Q63-60 63-66Q63-73 59-77Q55-81 48-81H32Z',
  },
  Q: {
    width: 113,
    path: 'M93 6L83-5Q77-2 71 0Q64 2 57 2Q41 2 30-5Q18-12 11-23Q5-35 5-50Q5-61 8-71Q12-80 19-87Q26-94 36-98Q45-102 56-102Q72-102 83-95Q95-88 102-77Q108-65 108-50Q108-40 105-32Q102-23 97-17L107-7ZM57-18Q60-18 62-18Q65-19 67-20L56-32L70-45L82-32Q84-36 85-40Q86-45 86-50Q86-59 83-67Q79-74 72-78Q65-82 56-82Q48-82 41-78Q34-74 30-67Q26-59 26-50Q26-40 30-33Q34-26 41-22Q48-18 57-18Z',
  },
  R: {
    width: 93,
    path: 'M10 0V-100H49Q59-100 68-96Q76-92 80-84Q85-77 85-67Q85-57 80-50Q75-42 66-38L89 0H65L45-34Q44-34 43-34Q42-34 42-34H32V0ZM32-54H48Q52-54 56-56Q59-57 61-60Q63-63 63-67Q63-73 59-77Q54-81 48-81H32Z',
  },
  S: {
    width: 86,
    path: 'M44 2Q37 2 30 0Q24-2 18-5Q13-9 10-13Q6-17 5-22L26-28Q28-23 32-20Q37-17 43-17Q50-17 54-20Q59-23 59-28Q59-32 55-35Q52-38 46-39L33-43Q25-45 20-49Q14-53 11-58Q8-64 8-71Q8-86 17-94Q27-102 44-102Q54-102 61-99Q68-96 73-91Q78-86 81-79L60-72Q59-77 54-80Q50-83 44-83Q37-83 34-80Q30-77 30-72Q30-68 33-65Q36-63 41-61L55-58Q67-55 74-47Q81-38 81-28Q81-19 77-12Q72-6 64-2Q56 2 44 2Z',
  },
  T: { width: 85, path: 'M32 0V-81H2V-100H82V-81H53V0Z' },
  U: {
    width: 100,
    path: 'M50 2Q37 2 28-3Q19-8 14-17Q9-26 9-38V-100H30V-38Q30-32 33-27Q35-23 40-20Q44-18 50-18Q56-18 61-20Q65-23 68-27Q70-32 70-38V-100H92V-38Q92-26 87-17Q81-8 72-3Q63 2 50 2Z',
  },
  V: { width: 104, path: 'M41 0 1-100H24L52-25L80-100H103L64 0Z' },
  W: { width: 142, path: 'M30 0 1-100H23L42-33L60-100H81L100-34L119-100H140L111 0H89L71-67L53 0Z' },
  X: { width: 99, path: 'M1 0L38-51L2-100H28L50-68L72-100H97L61-51L98 0H72L50-34L27 0Z' },
  Y: { width: 94, path: 'M36 0V-42L1-100H25L47-63L69-100H93L58-42V0Z' },
  Z: { width: 90, path: 'M5 0V-20L57-80H6V-100H85V-80L33-20H84V0Z' },
};

const size = 56;
const capitals = 16;
const widest = 46;

/** White letters are readable on all of these. */
export const badgeColours = ['#da0462', '#0f766f', '#2c4a7c', '#7b3f74', '#b3402a', '#1f6f9f', '#3d6b35', '#5a4bb0', '#41525f'];

/** Draws a square badge with a school's initials as an SVG, in Base64 text. They become capitals without accents. The app rounds its corners. */
export function drawBadge(initials: string, colour: string): string {
  const drawn = [...initials.normalize('NFD').toUpperCase()].flatMap((letter) => letters[letter] ?? []);
  const width = drawn.reduce((sum, letter) => sum + letter.width, 0);
  const scale = Math.min(capitals / 100, widest / width);
  let x = (size - width * scale) / 2;
  const paths = drawn.map(({ width, path }) => {
    const placed = `<path transform="translate(${x.toFixed(1)} ${size / 2 + 50 * scale}) scale(${scale})" d="${path}"/>`;
    x += width * scale;
    return placed;
  });
  const svg = [
    `<svg xmlns="http://www.w3.org/2000/svg" width="${size}" height="${size}" viewBox="0 0 ${size} ${size}">`,
    `<path fill="${colour}" d="M0 0h${size}v${size}H0z"/>`,
    `<path fill="#fff" opacity=".1" d="M0 44c10-6 18-6 28-2s20 4 28-2v16H0z"/>`,
    `<g fill="#fff">${paths.join('')}</g></svg>`,
  ].join('');
  return Buffer.from(svg).toString('base64');
}
