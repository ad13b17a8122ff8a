import { expect, test } from 'vitest';
import { keepSession, MemberSession } from '../calls/memberSession';
import { prepareLocalTables } from '../database/localTable';
import { databaseInMemory } from '../database/testDatabase';
import { text } from '../records/record';
import { KeptAnswer, keepAnswer } from './keptAnswers';

await prepareLocalTables(databaseInMemory(), [KeptAnswer, MemberSession]);

const kept = async () => Object.fromEntries((await KeptAnswer.read()).map(({ Question, Answer }) => [Question, JSON.parse(Answer)]));

test('the last answer to each question is kept, unless somebody else has the phone by then', async () => {
  await keepAnswer('people', text, async () => 'Amara');
  await keepAnswer('school 2', text, async () => 'Harbour View');
  await keepAnswer('people', text, async () => 'Amara and Lucas');
  expect(await kept()).toEqual({ people: 'Amara and Lucas', 'school 2': 'Harbour View' });

  await keepSession("Mira's");
  for (const next of ["Ben's", '']) {
    await keepAnswer('people', text, async () => {
      await keepSession(next);
      return 'for the one before';
    });
  }
  expect(await kept()).toMatchObject({ people: 'Amara and Lucas' });
});
