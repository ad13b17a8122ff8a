import { useMemo } from 'react';
import { onNetworkStatus } from '../../platform/network';
import { type Arguments, callFor, type Inputs } from '../calls/call';
import { OnItsWay } from '../calls/onItsWay';
import { sentenceFor } from '../calls/sentences';
import { actionAt, type ServerAction } from '../calls/serverAction';
import { CallFailed, hasLeft, isLost, isOutdated, isSessionEnd, readSession } from '../calls/serverCall';
import { run } from '../database/localDatabase';
import type { RowOf } from '../database/localTable';
import { logError } from '../log';
import { useLocalRows } from '../questions/queries';
import { renewAfterPause } from '../questions/renew';
import type { Fields, Values } from '../records/record';
import { type Content, Refused } from '../records/reply';
import { discardDraft } from '../screens/drafts';
import { showFeedback } from '../screens/feedback';
import { serverTimeText } from '../texts/format';
import { Deed } from './Deed';

type DeedRow = RowOf<typeof Deed>;

export interface DeedOptions {
  /** Deeds in the same lane are sent one after the other. By default, each draft has its own lane; without a draft, each action has. */
  lane?: string;
  /** What to call it when telling the member about a late result, such as "Your post". */
  subject?: string;
  /** The draft it was written in. */
  draft?: string;
  /** Shown in a list of its own kind. If the server refuses it, it stays there, and the member can retry or delete it. */
  isListed?: boolean;
  /** Called with the share of the request that has been sent. */
  onProgress?(share: number): void;
}

/** The code that is waiting for the result of a deed. It is lost if the app is closed. */
interface Waiter extends Pick<DeedOptions, 'onProgress'> {
  resolve(answer: any): void;
  reject(failure: unknown): void;
  /** Ends the wait for now: `perform` then throws `OnItsWay` with this reason. */
  giveUp(reason?: unknown): void;
  hasGivenUp?: boolean;
}

const waiters = new Map<string, Waiter>();

const reloads = new Map<string, (given: any, answer: any) => Promise<void>>();

/**
 * For actions whose deeds change what a list shows until the server has confirmed them: sets how to reload that list. This happens before
 * the phone forgets the deed, so that the list never goes back to its former state. `reload` also gets the server's answer.
 */
export function reloadAfter<I extends Fields, O extends Fields>(
  { endpoint }: ServerAction<I, O>,
  reload: (given: Inputs<I>, answer: Content<Values<O>>) => Promise<void>,
): void {
  reloads.set(endpoint, reload);
}

/** Call this when a member signs out. Their unsent deeds have been deleted, so their changes on the screen must be undone. */
export function forgetWaiters(): void {
  for (const { reject } of waiters.values()) reject(hasLeft());
  waiters.clear();
}

/** After this time, the member no longer has to wait, and the deed is sent in the background. */
const patienceSeconds = 15;

/**
 * Makes the server do what the member has decided: exactly once, even if connections fail. Until the server has answered, the deed
 * is stored on the phone. If that takes long, throws `OnItsWay`.
 */
export async function perform<I extends Fields, O extends Fields>(
  action: ServerAction<I, O>,
  ...[given, options]: Arguments<I, DeedOptions>
): Promise<Content<Values<O>>> {
  const { giveUp, answer } = await decide(action, given as Inputs<I>, options);
  const patience = setTimeout(giveUp, patienceSeconds * 1000);
  try {
    return await answer();
  } finally {
    clearTimeout(patience);
  }
}

/** The same, but resolves as soon as the deed is stored on the phone. `answer` then waits for the server as `perform` does. */
export async function decide<I extends Fields, O extends Fields>(
  { endpoint: Endpoint }: ServerAction<I, O>,
  given: Inputs<I>,
  { subject: Subject = '', draft: Draft = '', lane: Lane = Draft || Endpoint, isListed: IsListed = false, onProgress }: DeedOptions = {},
) {
  const DeedID = crypto.randomUUID();
  const waiter = { onProgress } as Waiter;
  const outcome = new Promise<Content<Values<O>>>((resolve, reject) => Object.assign(waiter, { resolve, reject }));
  const gaveUp = new Promise<unknown>((resolve) => {
    waiter.giveUp = (reason) => {
      waiter.hasGivenUp = true;
      resolve(reason);
    };
  });
  const late = async () => {
    throw new OnItsWay(outcome, await gaveUp);
  };
  waiters.set(DeedID, waiter);
  const DecidedOn = serverTimeText(new Date());
  await Deed.Create({ ...Deed.blank(), DeedID, Lane, Endpoint, Given: JSON.stringify(given ?? {}), DecidedOn, Subject, Draft, IsListed });
  void sendFrom(Lane);
  return { outcome, answer: () => Promise.race([outcome, late()]), giveUp: waiter.giveUp };
}

/** The sending that is in progress in each lane. */
const lanes = new Map<string, Promise<void>>();

async function sendFrom(Lane: string): Promise<void> {
  const before = lanes.get(Lane) ?? Promise.resolve();
  const sending = before.then(() => sendAll(Lane)).catch((error) => logError('deeds', error));
  lanes.set(Lane, sending);
  await sending;
  if (lanes.get(Lane) === sending) lanes.delete(Lane);
}

/** The fault of a deed that is waiting for a connection. */
export const lostFault = 'Not sent yet.';

/** If one deed gets no answer, all later ones in its lane wait too. */
async function sendAll(Lane: string): Promise<void> {
  for (;;) {
    // Read the session first: a deed must never be sent with the next member's session.
    const session = await readSession();
    const waiting = await Deed.read({ where: { Lane } });
    const next = waiting.find(({ IsRefused }) => !IsRefused);
    if (!next) return;
    try {
      await settle(next, session);
    } catch (error) {
      if (isSessionEnd(error)) {
        // The error handler logs the member out. Until then, the deed stays, so that they can be told that it is lost.
        void Promise.reject(error);
        return;
      }
      const Fault = isLost(error) ? lostFault : sentenceFor(error);
      await run([Deed.change({ Fault }, { Lane, IsRefused: false })]);
      for (const { DeedID } of waiting) waiters.get(DeedID)?.giveUp(error);
      // An updated app sends it when it starts. Until then, sending it again would only use up the member's data.
      return isOutdated(error) ? undefined : sendLater();
    }
  }
}

/** Resolves once the server has accepted or refused the deed. Fails if there was no answer. */
async function settle(deed: DeedRow, session: string): Promise<void> {
  const { DeedID, Draft, Subject, IsListed } = deed;
  const waiter = waiters.get(DeedID);
  const outcome = await send(deed, session, waiter);
  // The member has signed out, and their deeds have been deleted.
  if (session !== (await readSession())) return;
  waiters.delete(DeedID);
  // After being told to wait, or after a restart, the member isn't expecting the result any more.
  const isLate = !waiter || waiter.hasGivenUp;
  if ('answer' in outcome) {
    await reloads.get(deed.Endpoint)?.(JSON.parse(deed.Given), outcome.answer);
    if (isLate) renewAfterPause();
    // Before the deed is forgotten: if the app is closed in between, the text must not come back as a draft.
    if (Draft) await discardDraft(Draft);
    await forgetDeeds({ DeedID });
    if (isLate && Subject) showFeedback('success', `${Subject} has been sent.`);
    waiter?.resolve(outcome.answer);
  } else {
    const { failure } = outcome;
    await run([IsListed ? Deed.change({ Fault: sentenceFor(failure), IsRefused: true }, { DeedID }) : Deed.removal({ DeedID })]);
    // What the member has decided about may have changed or gone in the meantime.
    renewAfterPause();
    const reason = isLate && Subject && failure instanceof Refused ? new Refused(`${Subject} couldn't be sent. ${failure.message}`) : failure;
    // If nobody is waiting, the app's general error handler tells the member.
    if (waiter) waiter.reject(reason);
    else void Promise.reject(reason);
  }
}

type Outcome = { answer: unknown } | { failure: unknown };

async function send(deed: DeedRow, session: string, waiter?: Waiter): Promise<Outcome> {
  // Large requests, such as photographs, get more time.
  const timeoutSeconds = patienceSeconds + Math.ceil(deed.Given.length / 10_000);
  const options = { session, timeoutSeconds, onProgress: waiter?.onProgress };
  const action = actionAt(deed.Endpoint);
  if (!action) return { failure: new Refused("Gradum doesn't offer that any more.") };
  try {
    return { answer: await callFor(deed.DeedID, action, JSON.parse(deed.Given), options) };
  } catch (failure) {
    const isFinal = failure instanceof Refused || (failure instanceof CallFailed && failure.failure === 'malformed');
    if (isLost(failure) || isOutdated(failure) || isSessionEnd(failure) || (deed.IsListed && !isFinal)) throw failure;
    return { failure };
  }
}

const secondsBetweenTries = 5;
let nextTry: ReturnType<typeof setTimeout> | undefined;

function sendLater(): void {
  clearTimeout(nextTry);
  nextTry = setTimeout(sendWaiting, secondsBetweenTries * 1000);
}

async function sendWaiting(): Promise<void> {
  try {
    const waiting = await Deed.read({ where: { IsRefused: false } });
    for (const lane of new Set(waiting.map(({ Lane }) => Lane))) void sendFrom(lane);
  } catch (error) {
    logError('deeds', error);
  }
}

/** Starts sending unsent deeds in the background, now and whenever the phone comes online. */
export function keepSending(): void {
  onNetworkStatus((isOnline) => isOnline && sendWaiting());
  void sendWaiting();
}

/** Sends the deeds of a lane again at once, including a refused one, because the member has asked for it. */
export async function tryAgain(Lane: string): Promise<void> {
  await run([Deed.change({ Fault: '', IsRefused: false }, { Lane })]);
  await sendFrom(Lane);
}

/** Moves all deeds of a lane to another one. They keep their order. */
export async function moveDeeds(from: string, Lane: string): Promise<void> {
  await run([Deed.change({ Lane }, { Lane: from })]);
  await sendFrom(Lane);
}

export async function forgetDeeds(where: Partial<DeedRow>): Promise<void> {
  await run([Deed.removal(where)]);
}

/** Deeds from this draft that the server hasn't answered yet. */
export const useUnanswered = (Draft?: string): DeedRow[] => useLocalRows(Deed, { where: { Draft: Draft ?? 'none' } }) ?? [];

/** The member's deeds of this kind that the server hasn't confirmed yet, oldest first. */
export function useDeeds<I extends Fields>({ endpoint }: ServerAction<I, any>) {
  const rows = useLocalRows(Deed, { where: { Endpoint: endpoint } });
  return useMemo(() => (rows ?? []).map(({ Given, ...deed }) => ({ ...deed, given: JSON.parse(Given) as Inputs<I> })), [rows]);
}
