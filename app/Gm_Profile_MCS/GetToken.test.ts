import { expect, test, vi } from 'vitest';
import '../Gradum/testPhone';
import * as network from '../platform/network';
import { dateTimeText } from '../runtime/texts/format';
import { GetToken } from './GetToken';
import { LocalAccessToken } from './localTables';
import { SyncMasters } from './SyncMasters';

const stored = (given: object) => LocalAccessToken.CreateOrUpdate({ ...LocalAccessToken.blank(), Id: 1, TokenType: 'Bearer', ExpiresIn: 3600, ...given });

test('a token is reused until shortly before it expires, and only the latest is stored', async () => {
  const Token = await GetToken();
  expect(await GetToken()).toBe(Token);
  await stored({ Token, IssuedOn: dateTimeText(new Date(Date.now() - 3590 * 1000)) });
  const next = await GetToken();
  expect(next).not.toBe(Token);
  expect(await LocalAccessToken.read()).toMatchObject([{ Token: next }]);
});

test("a call succeeds even if the server no longer knows the stored token, and the phone hasn't noticed that it is online", async () => {
  vi.spyOn(network, 'isOnline').mockReturnValue(false);
  await stored({ Token: 'of another server', IssuedOn: dateTimeText(new Date()) });
  await SyncMasters();
  expect((await LocalAccessToken.first()).Token).not.toBe('of another server');
});
