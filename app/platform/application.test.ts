import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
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

test('if the page is still arriving when the time is over, the stored one is shown instead of half a page', async () => {
  vi.useRealTimers();
  const server = createServer((_, response) => void response.writeHead(200).write('<h1>Half')).listen(0);
  const url = `http://localhost:${(server.address() as AddressInfo).port}/`;
  const patience = new AbortController();
  vi.spyOn(AbortSignal, 'timeout').mockReturnValue(patience.signal);
  const listen = vi.fn();
  vi.stubGlobal('addEventListener', listen);
  vi.stubGlobal('location', { origin: new URL(url).origin });
  vi.stubGlobal('application', { build: 'this build' });
  vi.stubGlobal('caches', { match: async () => new Response('<h1>Whole</h1>') });
  await import('./serviceWorker');
  const answer = new Promise<Response>((respondWith) => {
    const request = { url, method: 'GET', mode: 'navigate', toString: () => url };
    listen.mock.calls.find(([event]) => event === 'fetch')![1]({ request, respondWith });
  });
  setTimeout(() => patience.abort(), 500);
  expect(await (await answer).text()).toBe('<h1>Whole</h1>');
  server.closeAllConnections();
  server.close();
});
