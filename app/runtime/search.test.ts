import { expect, test } from 'vitest';
import { cutAround, occursIn } from './search';

test.each([
  ['el', 'Annika Keller', ['Annika K', 'el', 'ler']],
  ['MARQUEZ ', 'Rafael Márquez', ['Rafael ', 'Márquez', '']],
  ['ånge', 'A\u030angela \u{1f984} Istanbul', ['', 'Ånge', 'la \u{1f984} Istanbul']],
  ['istan', '\u{1f984} İstanbul', ['\u{1f984} ', 'İstan', 'bul']],
  ['zoo', 'Carla Fuentes', ['Carla Fuentes', '', '']],
])('%s in %s', (typed, text, parts) => {
  expect(cutAround(typed, text)).toEqual(parts);
  expect(occursIn(typed, 'another text', text)).toBe(parts[1] !== '');
});
