import { expect, test } from 'vitest';
import { Caller } from './caller';
import { limitTries } from './limits';

test('tries from many networks at many names end at the limit for all', () => {
  const tries = limitTries({ forUserName: 2, fromAddress: 3, forAll: 5, minutes: 1 });
  /** Whether the next try is one too many. */
  const isOver = (userName: string, address: string) => {
    try {
      tries.count(userName, new Caller('', address));
      return false;
    } catch {
      return true;
    }
  };
  expect(['a', 'a', 'a'].map((name, place) => isOver(name, `10.0.0.${place}`))).toEqual([false, false, true]);
  expect(['b', 'c', 'd'].map((name) => isOver(name, '10.0.1.1'))).toEqual([false, false, false]);
  expect(isOver('e', '10.0.1.1')).toBe(true);
  expect([isOver('e', '10.0.2.1'), isOver('f', '10.0.2.2')]).toEqual([true, true]);
});
