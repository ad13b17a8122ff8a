import { expect, test } from 'vitest';
import { takeTurns } from './turns';

test('a caller with a lot of heavy work has to wait, while others get their turn', async () => {
  const inTurn = takeTurns({ atOnce: 1, waiting: 4 });
  const begun: string[] = [];
  let end = () => {};
  const first = inTurn('flood', () => new Promise<void>((resolve) => (end = resolve)));
  const ask = (who: string) =>
    inTurn(who, async () => begun.push(who)).then(
      () => 'done',
      ({ failure }) => failure,
    );
  const asked = ['flood', 'flood', 'flood', 'flood', 'flood', 'member', 'another', 'member', 'third'].map(ask);
  end();
  await first;
  expect(await Promise.all(asked)).toEqual(['done', 'too many', 'too many', 'too many', 'too many', 'done', 'done', 'too many', 'done']);
  expect(begun).toEqual(['flood', 'member', 'another', 'third']);
});
