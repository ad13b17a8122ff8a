import { expect, test } from 'vitest';
import { MemberSession, readSession, replaceSession } from '../calls/memberSession';
import { prepareLocalTables } from '../database/localTable';
import { databaseInMemory } from '../database/testDatabase';
import { text } from '../records/record';
import { askAndKeep, KeptAnswer, storageOf } from './kept';

await prepareLocalTables(databaseInMemory(), [KeptAnswer, MemberSession]);

const keep = (name: string, ask: () => Promise<string>) => askAndKeep(name, storageOf(name, text), ask);
const kept = async () => Object.fromEntries((await KeptAnswer.read()).map(({ Question, Answer }) => [Question, JSON.parse(Answer)]));

test('the last answer to each question is stored, unless a member has signed in or out in the meantime', async () => {
  await keep('people', async () => 'Amara');
  await keep('school 2', async () => 'Harbour View');
  await keep('people', async () => 'Amara and Lucas');
  expect(await kept()).toEqual({ people: 'Amara and Lucas', 'school 2': 'Harbour View' });

  const signIn = async (session: string) => replaceSession(await readSession(), session);
  await signIn("Mira's");
  for (const next of ["Ben's", '']) {
    await keep('people', async () => {
      await signIn(next);
      return 'for the previous member';
    });
  }
  expect(await kept()).toMatchObject({ people: 'Amara and Lucas' });
});

test('only the newest answers are kept', async () => {
  await keep('opened again and again', async () => 'first');
  for (let id = 1; id <= 310; id += 1) await keep(`profile ${id}`, async () => 'Amara');
  await keep('profile 11', async () => 'Lucas');
  await keep('opened again and again', async () => 'last');

  const answers = Object.entries(await kept());
  expect(answers).toHaveLength(300);
  expect(answers.slice(0, 1)).toEqual([['profile 13', 'Amara']]);
  expect(answers.slice(-2)).toEqual([
    ['profile 11', 'Lucas'],
    ['opened again and again', 'last'],
  ]);
});
