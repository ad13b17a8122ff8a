import { expect, test } from 'vitest';
import { takeTurns } from './turns';

test('who floods the server with heavy work waits himself, and leaves room for the others', async () => {
  const inTurn = takeTurns({ atOnce: 1, waiting: 3, waitingForOne: 2 });
  const begun: string[] = [];
  let end = () => {};
  const first = inTurn('flood', () => new Promise<void>((resolve) => (end = resolve)));
  const ask = (who: string) => inTurn(who, async () => begun.push(who));
  const waiting = [ask('flood'), ask('flood')];
  await expect(ask('flood')).rejects.toMatchObject({ failure: 'too many' });
  waiting.push(ask('member'));
  await expect(ask('another')).rejects.toMatchObject({ failure: 'too many' });
  end();
  await Promise.all([first, ...waiting]);
  expect(begun).toEqual(['flood', 'flood', 'member']);
  await ask('another');
});
