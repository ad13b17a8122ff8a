import { afterAll, expect, test, vi } from 'vitest';
import { GETMastersWrapper } from '../../app/Gm_Profile_MCS/serverActions';
import { issueAccessToken } from '../calls/accessToken';
import { prepareLookupLists } from '../demo';
import '../testServer';

afterAll(() => void vi.useRealTimers());

test('the list of years goes back to the oldest graduates, and contains each new year from its first day', async () => {
  prepareLookupLists();
  const years = async (day: string) => {
    vi.useFakeTimers({ toFake: ['Date'], now: new Date(day) });
    const { Masters } = await GETMastersWrapper({ source: 'Mobile', Token: issueAccessToken() });
    return Masters.Result.Data.BatchList.map(({ BatchName }) => BatchName);
  };
  expect(await years('2090-12-31T12:00')).toMatchObject({ 0: '2090', 150: '1940' });
  expect(await years('2091-01-01T12:00')).toMatchObject({ 0: '2091', 1: '2090' });
});
