import { QueryObserver } from '@tanstack/react-query';
import { afterEach, expect, test, vi } from 'vitest';
import { callServer, stateHeader } from '../calls/serverCall';
import { questions } from './asking';
import { keepLive } from './live';
import { queryClient } from './queries';

let written = 0;
let isInTrouble = false;
let asked: string[] = [];
vi.stubGlobal('fetch', async () =>
  Response.json(isInTrouble ? { failure: 'server error', message: '' } : { outputs: {} }, { headers: { [stateHeader]: `after ${written} writes` } }),
);

function write(): void {
  written += 1;
}

const hearState = () => callServer('', { version: '', inputs: {} }, { timeoutSeconds: 1 });

/** Pretends that a screen shows the query's answer. */
function show(name: string): void {
  const queryFn = async () => {
    asked.push(name);
    await hearState();
    return name;
  };
  new QueryObserver(queryClient, { queryKey: [questions, name], queryFn, meta: { isLive: true }, retry: false }).subscribe(() => {});
}

vi.useFakeTimers();
keepLive();
await hearState();
show('badge');
show('requests');
const passSeconds = () => vi.advanceTimersByTimeAsync(5000);
await passSeconds();

afterEach(async () => {
  isInTrouble = false;
  await passSeconds();
  asked = [];
});

const requests = { queryKey: [questions, 'requests'] };

test.each([
  ['nothing has changed on the server', () => {}, ['badge']],
  ['something has changed on the server', write, ['badge', 'requests']],
  ['the phone has changed an answer without asking the server', () => void queryClient.setQueryData(requests.queryKey, 'changed'), ['badge', 'requests']],
  [
    'a request was cancelled after something had changed',
    async () => {
      write();
      await hearState();
      void queryClient.refetchQueries(requests);
      await queryClient.cancelQueries(requests);
      asked = [];
    },
    ['badge', 'requests'],
  ],
  [
    'the server fails',
    () => {
      isInTrouble = true;
    },
    ['badge'],
  ],
])('if %s, the phone requests only what it must', async (_, happen, expected) => {
  asked = [];
  await happen();
  await passSeconds();
  expect(asked).toEqual(expected);
});
