import { expect, test, vi } from 'vitest';
import { Caller } from './caller';
import { limitTries } from './limits';

const limits = { forUserName: 2, fromAddress: 3, forAll: { most: 5, warning: 'Somebody is guessing' }, minutes: 1 };

/** Returns whether each attempt is refused. `isInVain` marks an attempt that couldn't have succeeded. */
async function refusals(tries: ReturnType<typeof limitTries>, given: [userName: string, address: string, isInVain?: boolean][]) {
  const outcomes = [];
  for (const [userName, address, isInVain] of given) {
    const outcome = tries.count(userName, new Caller('', address), async () => false, isInVain);
    outcomes.push(await outcome.catch(() => true));
  }
  return outcomes;
}

test('once the limit for all is reached, each network still gets one attempt', async () => {
  const logged = vi.spyOn(console, 'error').mockImplementation(() => {});
  const tries = limitTries(limits);
  const inVain = Array.from({ length: 9 }, (_, place): [string, string, boolean] => [`nobody ${place}`, `10.1.0.${place}`, true]);
  expect(await refusals(tries, inVain)).not.toContain(true);
  expect(
    await refusals(
      tries,
      ['a', 'a', 'a'].map((name, place) => [name, `2001:db8:${place}::1`]),
    ),
  ).toEqual([false, false, true]);
  expect(
    await refusals(
      tries,
      ['b', 'c', 'd', 'e'].map((name) => [name, '10.0.1.1']),
    ),
  ).toEqual([false, false, false, true]);
  expect(logged).toHaveBeenCalledOnce();
  // The second attempt comes from another address of the same owner.
  expect(
    await refusals(tries, [
      ['f', '2001:db8:9::1'],
      ['g', '2001:db8:9:1::1'],
      ['h', '10.0.2.2'],
    ]),
  ).toEqual([false, true, false]);
});

test("attempts that were right, or that couldn't be checked, don't count", async () => {
  const tries = limitTries(limits);
  const [caller, busy] = [new Caller('', '10.0.0.1'), new Error('too busy')];
  for (let time = 0; time < 9; time += 1) {
    await tries.count('a', caller, async (takeBack) => takeBack());
    await expect(tries.count('a', caller, () => Promise.reject(busy))).rejects.toBe(busy);
  }
  expect(
    await refusals(tries, [
      ['a', '10.0.0.1'],
      ['a', '10.0.0.1'],
      ['a', '10.0.0.1'],
    ]),
  ).toEqual([false, false, true]);
});
