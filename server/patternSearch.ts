import { once } from 'node:events';
import { Worker } from 'node:worker_threads';
import type { Regex_Search } from '../app/Gm_Profile_MCS/serverActions';
import { CallFailed } from '../app/runtime/calls/serverCall';
import type { Value } from '../app/runtime/records/record';
import type { Caller } from './calls/caller';
import { takeTurns } from './calls/turns';

type Search = Value<typeof Regex_Search.inputs>;
type Match = Value<typeof Regex_Search.outputs>;

const patience = 2000;

const inTurn = takeTurns({ atOnce: 1, waiting: 20 });

/** Finds the first match of a regular expression. `FirstIndex` is counted from 0, and is -1 if there is no match. */
export async function searchPattern({ Text, Pattern, IgnoreCase, MultiLine, SingleLine }: Search, { memberId }: Caller): Promise<Match> {
  const flags = (IgnoreCase ? 'i' : '') + (MultiLine ? 'm' : '') + (SingleLine ? 's' : '');
  const { match, fault } = await inTurn(String(memberId), () => search({ Text, Pattern, flags }));
  if (!match) throw new CallFailed('malformed', `The search failed: ${fault}`);
  return match;
}

let worker: Worker | undefined;

// Some patterns take forever, even for a short text. In a separate thread, the search can be stopped, and doesn't block the server.
async function search(given: { Text: string; Pattern: string; flags: string }): Promise<{ match?: Match; fault?: string }> {
  worker ??= await startWorker();
  const answer = once(worker, 'message', { signal: AbortSignal.timeout(patience) });
  worker.postMessage(given);
  try {
    return (await answer)[0];
  } catch {
    void worker.terminate();
    worker = undefined;
    return { fault: 'it takes too long' };
  }
}

async function startWorker(): Promise<Worker> {
  const started = new Worker(new URL('./patternSearch.worker.mjs', import.meta.url));
  started.unref();
  await once(started, 'online');
  return started;
}
