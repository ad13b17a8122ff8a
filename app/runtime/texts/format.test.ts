import { afterEach, expect, test, vi } from 'vitest';
import { clockTime, initialsOf, phoneNumber, plainNumber, readableDate } from './format';

test.each([
  ['Mira Jansen', 'MJ'],
  ['Zoë 🐬', 'Z'],
  ['🐬 Zoë "Zo" Lind', 'ZL'],
  ['Mia von hohenberg', 'MH'],
  ['𐐎liver E\u0301lodie', '𐐎E\u0301'],
  ['فريد الحداد', 'فا'],
  ['🐬', ''],
])('%s has the initials %s', (name, initials) => expect(initialsOf(name)).toBe(initials));

afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllEnvs();
});

test.each([
  ['h12', '6:05 PM'],
  ['h23', '18:05'],
] as const)('a phone set to %s shows %s', (hourCycle, said) => {
  const options = new Intl.DateTimeFormat().resolvedOptions();
  vi.spyOn(Intl.DateTimeFormat.prototype, 'resolvedOptions').mockReturnValue({ ...options, hourCycle });
  expect(clockTime(new Date(2026, 4, 3, 18, 5)).replace('\u202f', ' ')).toBe(said);
});

test.each([
  ['+44', '07700900123', '+44 7700900123'],
  ['+44', '7700900123', '+44 7700900123'],
  ['+225', '0701234567', '+225 0701234567'],
  ['', '07700900123', '07700900123'],
  ['+44', '', ''],
])('the country code "%s" and the number "%s" become "%s"', (code, number, whole) => {
  expect(phoneNumber(code, number)).toBe(whole);
});

test.each([
  ['\u202a7700\u2011900123\u202c', '7700-900123'],
  ['٠٥٠ ۱۲۳', '050 123'],
])('the number "%s" is read as "%s"', (typed, plain) => expect(plainNumber(typed)).toBe(plain));

test('a date stays the same if the phone changes its time zone', () => {
  for (const zone of ['Pacific/Kiritimati', 'Pacific/Pago_Pago']) {
    vi.stubEnv('TZ', zone);
    expect(readableDate('1998-05-14')).toBe('14 May 1998');
  }
});
