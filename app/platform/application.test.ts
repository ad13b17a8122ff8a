import { expect, test, vi } from 'vitest';
import { isBefore, loadApplication } from './application';

test('versions are compared number by number', () => {
  expect(isBefore('1.9.0', '1.10.0')).toBe(true);
  expect(isBefore('1.10.0', '1.9.9')).toBe(false);
  expect(isBefore('1.0.0', '1.0.0')).toBe(false);
  expect(isBefore('1.0.0', '')).toBe(false);
});

test('the start goes on if a part fails to load or takes too long', async () => {
  vi.useFakeTimers();
  const progress: number[] = [];
  const load = (part: () => Promise<unknown>) => loadApplication([async () => {}, part, async () => {}], (Completed) => void progress.push(Completed));
  await load(() => Promise.reject(new Error('offline')));
  expect(progress).toEqual([1, 2, 3]);

  const loading = load(() => new Promise(() => {}));
  await vi.advanceTimersByTimeAsync(10_000);
  await loading;
  expect(progress).toEqual([1, 2, 3, 1]);
});
