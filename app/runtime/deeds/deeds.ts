import { useMemo } from 'react';
import { onNetworkStatus } from '../../platform/network';
import { type Arguments, callFor, type Inputs } from '../calls/call';
import { OnItsWay } from '../calls/onItsWay';
import { sentenceFor } from '../calls/sentences';
import { actionAt, type ServerAction } from '../calls/serverAction';
import { isLost, readSession } from '../calls/serverCall';
import { run } from '../database/localDatabase';
import type { RowOf } from '../database/localTable';
import { logError } from '../log';
import { useLocalRows } from '../questions/queries';
import { renewAfterChange } from '../questions/renew';
import type { Fields, Values } from '../records/record';
import { type Content, Refused } from '../records/reply';
import { discardDraft } from '../screens/drafts';
import { showFeedback } from '../screens/feedback';
import { serverTimeText } from '../texts/format';
import { Deed } from './Deed';

type DeedRow = RowOf<typeof Deed>;

export interface DeedOptions {
  /** Of one lane, each deed goes out when the one before it has its answer. By itself, a form has a lane of its own, and so has an action. */
  lane?: string;
  /** How its member calls it, such as "Your post": he hears what has become of it when that takes long. */
  subject?: string;
  /** The draft that it was written in. */
  draft?: string;
  /** Stands in a list of its own kind, where its member decides what becomes of it when the server refuses it. */
  isListed?: boolean;
  /** What is to be done before the phone forgets it. */
  arrived?(): Promise<void>;
  /** Hears which share of the request has gone out. */
  onProgress?(share: number): void;
}

/** Whoever waits for the outcome of a deed. None outlasts the app. */
interface Witness extends Pick<DeedOptions, 'arrived' | 'onProgress'> {
  resolve(answer: any): void;
  reject(failure: unknown): void;
  /** There is no answer for now. */
  despair(): void;
}

const witnesses = new Map<string, Witness>();

/** Longer than this, nobody looks at a busy button. */
const patienceSeconds = 15;

/**
 * Has the server do what the member has decided: once, whatever gets lost, and however long it takes. Until it has its answer,
 * it lies on the phone. Where that takes long, `OnItsWay` is raised.
 */
export async function perform<I extends Fields, O extends Fields>(
  action: ServerAction<I, O>,
  ...[given, options]: Arguments<I, DeedOptions>
): Promise<Content<Values<O>>> {
  const { outcome, despair, despaired } = await decide(action, given as Inputs<I>, options);
  const patience = setTimeout(despair, patienceSeconds * 1000);
  try {
    return await Promise.race([
      outcome,
      despaired.then(() => {
        throw new OnItsWay(outcome);
      }),
    ]);
  } finally {
    clearTimeout(patience);
  }
}

/** The same, done as soon as the phone has it. */
export async function decide<I extends Fields, O extends Fields>(
  { endpoint: Endpoint }: ServerAction<I, O>,
  given: Inputs<I>,
  { subject: Subject = '', draft: Draft = '', lane: Lane = Draft || Endpoint, isListed: IsListed = false, arrived, onProgress }: DeedOptions = {},
) {
  const DeedID = crypto.randomUUID();
  const witness = { arrived, onProgress } as Witness;
  const outcome = new Promise<Content<Values<O>>>((resolve, reject) => Object.assign(witness, { resolve, reject }));
  const despaired = new Promise<void>((resolve) => Object.assign(witness, { despair: resolve }));
  witnesses.set(DeedID, witness);
  const DecidedOn = serverTimeText(new Date());
  await Deed.Create({ ...Deed.blank(), DeedID, Lane, Endpoint, Given: JSON.stringify(given ?? {}), DecidedOn, Subject, Draft, IsListed });
  void sendFrom(Lane);
  return { outcome, despaired, despair: witness.despair };
}

/** What is under way in each lane. */
const lanes = new Map<string, Promise<void>>();

async function sendFrom(Lane: string): Promise<void> {
  const before = lanes.get(Lane) ?? Promise.resolve();
  const sending = before.then(() => sendAll(Lane)).catch((error) => logError('deeds', error));
  lanes.set(Lane, sending);
  await sending;
  if (lanes.get(Lane) === sending) lanes.delete(Lane);
}

/** Where one gets no answer, those behind it wait with it. */
async function sendAll(Lane: string): Promise<void> {
  for (;;) {
    // In this order, so that nobody does what was another one's.
    const session = await readSession();
    const waiting = await Deed.read({ where: { Lane } });
    const [next] = waiting;
    if (!next || next.IsRefused) return;
    try {
      await settle(next, session);
    } catch (error) {
      const Fault = isLost(error) ? 'Not sent yet.' : sentenceFor(error);
      await run([Deed.change({ Fault }, { Lane })]);
      for (const { DeedID } of waiting) witnesses.get(DeedID)?.despair();
      return sendLater();
    }
  }
}

/** Ends when the server has said yes or no. Where it has said neither, this fails. */
async function settle(deed: DeedRow, session: string): Promise<void> {
  const { DeedID, Draft, Subject, IsListed } = deed;
  const witness = witnesses.get(DeedID);
  // Whoever has been told to wait, or has closed the app meanwhile, no longer expects it.
  const isLate = !witness || deed.Fault !== '';
  const outcome = await send(deed, session, witness);
  // Its member has left the phone, and his deeds with him.
  if (session !== (await readSession())) return;
  witnesses.delete(DeedID);
  if ('answer' in outcome) {
    const renewed = isLate ? renewAfterChange(new Set()) : witness.arrived?.();
    // What has arrived takes the place of what stood there for it.
    if (IsListed) await renewed;
    if (!witness && Draft) await discardDraft(Draft);
    await forgetDeeds({ DeedID });
    if (isLate && Subject) showFeedback('success', `${Subject} has arrived.`);
    witness?.resolve(outcome.answer);
  } else {
    const { failure } = outcome;
    await run([IsListed ? Deed.change({ Fault: sentenceFor(failure), IsRefused: true }, { DeedID }) : Deed.removal({ DeedID })]);
    const reason = isLate && Subject && failure instanceof Refused ? new Refused(`${Subject} didn't get through. ${failure.message}`) : failure;
    // Where nobody waits for it, the member hears of it as of any other failure.
    if (witness) witness.reject(reason);
    else void Promise.reject(reason);
  }
}

type Outcome = { answer: unknown } | { failure: unknown };

async function send(deed: DeedRow, session: string, witness?: Witness): Promise<Outcome> {
  // A photograph takes its time on a slow network.
  const timeoutSeconds = patienceSeconds + Math.ceil(deed.Given.length / 10_000);
  const options = { session, timeoutSeconds, onProgress: witness?.onProgress };
  try {
    return { answer: await callFor(deed.DeedID, actionAt(deed.Endpoint)!, JSON.parse(deed.Given), options) };
  } catch (failure) {
    if (isLost(failure) || (deed.IsListed && !(failure instanceof Refused))) throw failure;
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
    await Promise.all([...new Set(waiting.map(({ Lane }) => Lane))].map(sendFrom));
  } catch (error) {
    logError('deeds', error);
  }
}

/** From now on, what has not got through goes out as soon as it can, whatever screen is on show. */
export function keepSending(): void {
  onNetworkStatus((isOnline) => isOnline && sendWaiting());
  void sendWaiting();
}

/** For a member who does not want to wait, or who thinks that it works by now. */
export async function tryAgain(Lane: string): Promise<void> {
  await run([Deed.change({ Fault: '', IsRefused: false }, { Lane })]);
  await sendFrom(Lane);
}

export async function forgetDeeds(where: Partial<DeedRow>): Promise<void> {
  await run([Deed.removal(where)]);
}

/** What was written in that draft and has been sent without an answer yet. */
export const useUnanswered = (Draft?: string): DeedRow[] => useLocalRows(Deed, { where: { Draft: Draft ?? 'none' } }) ?? [];

/** What the member has decided of that kind and the server has not answered yet, in that order. */
export function useDeeds<I extends Fields>({ endpoint }: ServerAction<I, any>) {
  const rows = useLocalRows(Deed, { where: { Endpoint: endpoint } });
  return useMemo(() => (rows ?? []).map(({ Given, ...deed }) => ({ ...deed, given: JSON.parse(Given) as Inputs<I> })), [rows]);
}
