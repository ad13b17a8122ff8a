import { beforeEach, expect, test, vi } from 'vitest';
import { answer } from '../../../server/calls/answer';
import { refusal, success } from '../../../server/calls/replies';
import { all, run } from '../../../server/database';
import { addMember } from '../../../server/testServer';
import { LogoutLocal } from '../../Gm_Profile_MCS/account';
import { PasswordHash, signInAs } from '../../Gradum/testPhone';
import { readSession } from '../calls/memberSession';
import { OnItsWay } from '../calls/onItsWay';
import { serverAction } from '../calls/serverAction';
import { questions } from '../questions/asking';
import { queryClient } from '../questions/queries';
import { accessToken, ofCaller } from '../records/known';
import { long, record, text } from '../records/record';
import { replyOf, resultOf } from '../records/replyRecords';
import * as feedback from '../screens/feedback';
import { decide, forgetDeeds, perform, tryAgain } from './deeds';

for (const FName of ['Mira', 'Ben']) addMember({ UserName: FName, FName, PasswordHash });

const Say = serverAction(
  'Test',
  'Say',
  { userid: ofCaller(long), Authorization: accessToken, Words: text },
  { Response: replyOf('Response', resultOf('Result', record('Data', { Count: long }))) },
);
run`CREATE TABLE Said (Words TEXT)`;
const said = () => all<{ Words: string }>`SELECT Words FROM Said`.map(({ Words }) => Words);
answer(Say, ({ Words }) => {
  if (Words === 'something rude') return { Response: refusal('Not here.') };
  run`INSERT INTO Said VALUES (${Words})`;
  return { Response: success({ Count: said().length }) };
});

const { fetch } = globalThis;
/**
 * `lost`: the server gets the call, but its answer is lost. `dead`: nothing gets through. `outdated`: the server expects another version
 * of the app. `tokenless`: the access token has expired, and the app gets no new one.
 */
const lines = {
  good: fetch,
  async lost(...request: Parameters<typeof fetch>) {
    await fetch(...request);
    throw new TypeError('The answer got lost');
  },
  async dead(): Promise<Response> {
    throw new TypeError('No network');
  },
  async outdated(): Promise<Response> {
    return Response.json({ failure: 'outdated', message: 'Another interface' }, { status: 409 });
  },
  async tokenless(): Promise<Response> {
    return Response.json({ failure: 'token refused', message: 'No token' }, { status: 401 });
  },
};
const use = (line: keyof typeof lines) => vi.stubGlobal('fetch', lines[line]);

beforeEach(async () => {
  run`DELETE FROM Said`;
  use('good');
  await signInAs('Mira');
});

test.each(['lost', 'dead', 'outdated', 'tokenless'] as const)('%s line: deeds are sent later, each once and in order', async (line) => {
  use(line);
  const waiting = await perform(Say, { Words: 'Hello' }, { lane: 'hall' }).catch((error) => error);
  expect(waiting).toBeInstanceOf(OnItsWay);
  const next = perform(Say, { Words: 'Goodbye' }, { lane: 'hall' }).catch((error) => error);
  expect(await next).toBeInstanceOf(OnItsWay);
  use('good');
  await tryAgain('hall');
  expect(await waiting.outcome).toMatchObject({ Count: 1 });
  expect(said()).toEqual(['Hello', 'Goodbye']);
  // The same action with the same inputs, but a separate deed.
  await perform(Say, { Words: 'Hello' }, { lane: 'hall' });
  expect(said()).toEqual(['Hello', 'Goodbye', 'Hello']);
});

test('screens are refreshed, and the member is told, when a large file arrives after they were told to wait', async () => {
  let letThrough = () => {};
  const released = new Promise<void>((resolve) => {
    letThrough = resolve;
  });
  vi.stubGlobal('fetch', (...request: Parameters<typeof fetch>) => released.then(() => fetch(...request)));
  const timers = vi.spyOn(globalThis, 'setTimeout');
  const told = vi.spyOn(feedback, 'showFeedback');
  const late = perform(Say, { Words: 'Look at this' }, { subject: 'Your picture' }).catch((error) => error);
  const [patienceOver] = await vi.waitUntil(() => timers.mock.calls.find(([, milliseconds]) => milliseconds === 15_000));
  timers.mockRestore();
  patienceOver();
  expect(await late).toBeInstanceOf(OnItsWay);
  const shown = [questions, 'what was said'];
  queryClient.setQueryData(shown, []);
  letThrough();
  await vi.waitFor(() => expect(queryClient.getQueryState(shown)).toMatchObject({ isInvalidated: true }), { timeout: 5000 });
  expect(said()).toEqual(['Look at this']);
  await vi.waitFor(() => expect(told).toHaveBeenCalledWith('success', 'Your picture has been sent.'));
});

test("a refused deed refreshes the screens, and doesn't hold up the next one", async () => {
  const shown = [questions, 'what may be said'];
  queryClient.setQueryData(shown, []);
  await expect(perform(Say, { Words: 'something rude' })).rejects.toThrow('Not here.');
  await vi.waitFor(() => expect(queryClient.getQueryState(shown)).toMatchObject({ isInvalidated: true }), { timeout: 5000 });
  expect(await perform(Say, { Words: 'Sorry' })).toMatchObject({ Count: 1 });
});

test("a message that the server can't read is refused, so that it can be deleted", async () => {
  const message = await decide(Say, { Words: 'Hel\0lo' }, { lane: 'hall', isListed: true });
  await message.outcome;
  expect(said()).toEqual(['Hello']);
  vi.stubGlobal('fetch', async () => Response.json({ failure: 'malformed', message: 'No text' }, { status: 400 }));
  const unreadable = await decide(Say, { Words: 'Hello?' }, { lane: 'hall', isListed: true });
  await expect(unreadable.outcome).rejects.toMatchObject({ failure: 'malformed' });
  use('good');
  await forgetDeeds({ IsRefused: true });
});

test('messages behind a refused one are sent', async () => {
  const options = { lane: 'hall', isListed: true };
  const refused = await decide(Say, { Words: 'something rude' }, options);
  await expect(refused.outcome).rejects.toThrow('Not here.');
  const next = await decide(Say, { Words: 'Sorry' }, options);
  expect(await next.outcome).toMatchObject({ Count: 1 });
  await forgetDeeds({ IsRefused: true });
});

test("a member's unsent deeds aren't sent for the next member on the phone", async () => {
  use('dead');
  const { outcome } = await decide(Say, { Words: 'I owe you one' }, { lane: 'hall' });
  const ended = expect(outcome).rejects.toMatchObject({ name: 'AbortError' });
  await LogoutLocal();
  await ended;
  use('good');
  await signInAs('Ben');
  await tryAgain('hall');
  expect(said()).toEqual([]);
});

test("a late answer to a login doesn't replace the session of somebody who has signed in since", async () => {
  await LogoutLocal();
  let arrive = () => {};
  const arrival = new Promise<void>((resolve) => {
    arrive = resolve;
  });
  const answered = vi.fn();
  vi.stubGlobal('fetch', async (...request: Parameters<typeof fetch>) => {
    const response = await fetch(...request);
    if (String(request[0]).endsWith('LoginFlow')) {
      answered();
      await arrival;
    }
    return response;
  });
  const late = signInAs('Mira');
  late.catch(() => {});
  await vi.waitFor(() => expect(answered).toHaveBeenCalled(), { timeout: 10_000 });
  use('good');
  await signInAs('Ben');
  const session = await readSession();
  arrive();
  await expect(late).rejects.toMatchObject({ name: 'AbortError' });
  expect(await readSession()).toBe(session);
});
