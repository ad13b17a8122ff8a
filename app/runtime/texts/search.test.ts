import { expect, test } from 'vitest';
import { cutAround, isNameOf, occursIn } from './search';

test('a search for the beginning of a word skips matches inside a word', () => {
  expect(cutAround('br', 'Cambridge (Bradford)', 'word')).toEqual(['Cambridge (', 'Br', 'adford)']);
  expect(cutAround('ridge', 'Cambridge', 'word')).toEqual(['Cambridge', '', '']);
});

test.each([
  ['el', 'Annika Keller', ['Annika K', 'el', 'ler']],
  ['women’s', "Women's Rugby", ['', "Women's", ' Rugby']],
  [' MARQUEZ ', 'Rafael Márquez', ['Rafael ', 'Márquez', '']],
  ['ånge', 'A\u030angela \u{1f984} Istanbul', ['', 'Ånge', 'la \u{1f984} Istanbul']],
  ['istan', '\u{1f984} İstanbul', ['\u{1f984} ', 'İstan', 'bul']],
  ['strauss', 'Anna Strauß-Łukasz', ['Anna ', 'Strauß', '-Łukasz']],
  ['AEro l', 'Ærø Løve', ['', 'Ærø L', 'øve']],
  ['zoo', 'Carla Fuentes', ['Carla Fuentes', '', '']],
])('searching for %s in %s', (typed, text, parts) => {
  expect(cutAround(typed, text)).toEqual(parts);
  expect(occursIn(typed, 'another text', text)).toBe(parts[1] !== '');
});

test.each([
  ['van der berg', 'Anna van der Berg', true],
  ['oconnell', "Sinéad O'Connell", true],
  ["o'con", 'Sinéad O’Connell', true],
  ['jeanl', 'Jean-Luc Moreau', true],
  ['berg an', 'Anna van der Berg', true],
  ['NA VAN', 'Anna van der Berg', true],
  ['berg na', 'Anna van der Berg', false],
  ['anna bergen', 'Anna van der Berg', false],
  ['!?', 'Anna van der Berg', false],
  ['', 'Anna van der Berg', true],
])('%s finds %s: %s', (typed, name, isFound) => expect(isNameOf(typed, name)).toBe(isFound));
