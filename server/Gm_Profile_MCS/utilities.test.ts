import { expect, test } from 'vitest';
import { GetSocialProviders, Regex_Search } from '../../app/Gm_Profile_MCS/serverActions';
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
  const [endless, wrong] = ['(a+)+$', '(a+'].map((Pattern) => Regex_Search({ ...options, Text: `${'a'.repeat(60)}b`, Pattern }));
  // Meanwhile, the server keeps answering other requests.
  expect(await Promise.race([endless, GetSocialProviders().then(() => 'others are answered')])).toBe('others are answered');
  for (const search of [endless, wrong]) await expect(search).rejects.toMatchObject({ failure: 'malformed' });
  expect(await Regex_Search({ ...options, Text, Pattern: 'T' })).toMatchObject({ FirstIndex: 4 });
});
