import { expect, test } from 'vitest';
import { GetlinkedinAuth, Regex_Search } from '../../app/Gm_Profile_MCS/serverActions';
import { addMember, callAs } from '../testServer';

test('a search finds the first match, and one that would take for ever is stopped', async () => {
  callAs(addMember());
  const options = { IgnoreCase: false, MultiLine: false, SingleLine: false };
  const Text = 'one\nTwo\n3';
  expect(await Regex_Search({ ...options, Text, Pattern: '^t.+\\d', IgnoreCase: true, MultiLine: true, SingleLine: true })).toEqual({
    Found: true,
    PatternResult: 'Two\n3',
    FirstIndex: 4,
  });
  expect(await Regex_Search({ ...options, Text, Pattern: '^t.+\\d' })).toEqual({ Found: false, PatternResult: '', FirstIndex: -1 });
  for (const Pattern of ['(a+)+$', '(a+']) {
    await expect(Regex_Search({ ...options, Text: `${'a'.repeat(60)}b`, Pattern })).rejects.toMatchObject({ failure: 'malformed' });
  }
});

test('no secret of a provider leaves the server', async () => {
  expect((await GetlinkedinAuth()).ClientSecret).toBe('');
});
