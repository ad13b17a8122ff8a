import { expect, test, vi } from 'vitest';
import { answer } from '../../../server/calls/answer';
import { refusal, success } from '../../../server/calls/replies';
import { addMember } from '../../../server/testServer';
import { PasswordHash, signInAs } from '../../Gradum/testPhone';
import { accessToken, clientName, ofAnyMember, ofCaller, type ToGive } from '../records/known';
import { list, long, record, text } from '../records/record';
import { replyOf, resultOf } from '../records/replyRecords';
import { ask, call } from './call';
import { serverAction } from './serverAction';

const [mira, ben] = ['Mira', 'Ben'].map((FName) => addMember({ UserName: FName, FName, PasswordHash })) as [number, number];

const Letter = record('Letter', { From: ofCaller(long), To: ofAnyMember(long), Words: text });
const Send = serverAction('Test', 'Send', { Authorization: accessToken, Source: clientName, userid: ofCaller(text), Letter }, { Arrived: text });
answer(Send, ({ Authorization, ...given }) => ({ Arrived: JSON.stringify(given) }));

test('known values are filled in at any depth, and the server refuses another member as the caller', async () => {
  await signInAs('Mira');
  const sent = async (given: ToGive<typeof Send.inputs>) => JSON.parse((await call(Send, given)).Arrived);
  const letter = { Source: 'Mobile', userid: String(mira), Letter: { From: mira, To: mira, Words: 'Hello' } };
  expect(await sent({ Letter: { Words: 'Hello' } })).toEqual(letter);
  expect(await sent({ Letter: { Words: 'Hello', To: ben } })).toEqual({ ...letter, Letter: { ...letter.Letter, To: ben } });
  await expect(sent({ Letter: { Words: 'Hello', From: ben } })).rejects.toMatchObject({ failure: 'refused' });
  await expect(sent({ userid: String(ben), Letter: { Words: 'Hello' } })).rejects.toMatchObject({ failure: 'refused' });
});

const ReadShelf = serverAction(
  'Test',
  'ReadShelf',
  { Authorization: accessToken, Shelf: text },
  { Response: replyOf('Response', resultOf('Result', record('Data', { Books: list(text) }))) },
);
const shelves: Record<string, string[]> = { novels: ['Emma', 'Persuasion'] };
answer(ReadShelf, ({ Shelf }) => ({ Response: Shelf in shelves ? success({ Books: shelves[Shelf]! }) : refusal('There is no such shelf.') }));

test('a repeated question gets a short answer while nothing has changed, and returns the same object', async () => {
  const { fetch } = globalThis;
  let lastAnswer = '';
  vi.stubGlobal('fetch', async (...request: Parameters<typeof fetch>) => {
    const response = await fetch(...request);
    lastAnswer = await response.clone().text();
    return response;
  });
  const read = (Shelf = 'novels') => ask(ReadShelf, { Shelf });
  await signInAs('Mira');
  const first = await read();
  expect(first.Books).toEqual(['Emma', 'Persuasion']);
  expect(await read()).toBe(first);
  expect(lastAnswer).toBe('{"isUnchanged":true}');

  shelves.novels = ['Emma'];
  expect((await read()).Books).toEqual(['Emma']);
  await expect(read('poems')).rejects.toThrow('There is no such shelf.');
  shelves.poems = ['Sonnets'];
  expect((await read('poems')).Books).toEqual(['Sonnets']);

  // The next member starts with an empty cache.
  await signInAs('Ben');
  await read();
  expect(lastAnswer).toContain('Emma');
});
