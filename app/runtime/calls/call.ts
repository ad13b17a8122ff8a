import { isOnline } from '../../platform/network';
import { isKnown, type ToGive, withKnown } from '../records/known';
import type { Fields, RecordKind, Values } from '../records/record';
import { type Content, contentOf, Refused, refusalIn } from '../records/reply';
import { askAgain } from './knownAnswers';
import { withRepeats } from './repeats';
import type { ServerAction } from './serverAction';
import { CallFailed, readSession, type CallOptions as SendOptions } from './serverCall';

/** What the app knows by itself. */
interface Known {
  client: string;
  /** 0 for a guest. */
  callerId(): Promise<number>;
  withToken<Answer>(call: (token: string) => Promise<Answer>): Promise<Answer>;
}

let known: Known;

export function fillIn(by: Known): void {
  known = by;
}

export type Inputs<I extends Fields> = ToGive<RecordKind<string, I>>;
export type Arguments<I extends Fields, Options> = object extends Inputs<I> ? [given?: Inputs<I>, options?: Options] : [given: Inputs<I>, options?: Options];

export interface QuestionOptions {
  /** Ends the call: no answer that comes later has any effect. */
  signal?: AbortSignal;
}

export interface CallOptions extends QuestionOptions {
  /** Hears which share of the request has gone out. */
  onProgress?(share: number): void;
  /** What tells the call from others, where not all that is given does. */
  content?: unknown;
}

/**
 * Has the server do something for which somebody waits, and gives what its reply holds. What the app knows by itself, such
 * as the access token and the signed-in member, is filled in. A reply that says no is raised as `Refused`, with the sentence
 * for the member. What a member decides goes by `perform`, which outlasts a lost answer.
 */
export async function call<I extends Fields, O extends Fields>(
  action: ServerAction<I, O>,
  ...[given, { content = given, ...options } = {}]: Arguments<I, CallOptions>
): Promise<Content<Values<O>>> {
  return withRepeats(action.endpoint, content, (deed) => callFor(deed, action, given, options));
}

const pauseMilliseconds = 500;

/** Makes a call under an id. The server does what it has done under that id no second time, and gives the same answer. */
export async function callFor<I extends Fields, O extends Fields>(
  deed: string,
  action: ServerAction<I, O>,
  given: Inputs<I> | undefined,
  options: Partial<SendOptions> = {},
): Promise<Content<Values<O>>> {
  const send = () => fillInAndSend(action, given, (inputs) => action.send(inputs, { ...options, deed }));
  const sendAgain = async (error: unknown) => {
    if (!(error instanceof CallFailed) || error.failure !== 'unreachable' || !isOnline()) throw error;
    // A line that has just broken off often holds a moment later.
    await new Promise((resolve) => setTimeout(resolve, pauseMilliseconds));
    return send();
  };
  return acceptedContent(await send().catch(sendAgain));
}

/** In seconds. A question that is lost on the way must not keep the next one waiting for ever. */
const longestQuestion = 60;

/**
 * The same for a question, which changes nothing. Asked again, an answer that has not changed costs
 * a word, and is the same object as before. The phone remembers what was asked, so that no secret may be in it.
 */
export async function ask<I extends Fields, O extends Fields>(
  action: ServerAction<I, O>,
  ...[given, options = {}]: Arguments<I, QuestionOptions>
): Promise<Content<Values<O>>> {
  const question = JSON.stringify([await readSession(), action.endpoint, given]);
  return askAgain(question, async (mark) => {
    const answer = await fillInAndSend(action, given, (inputs) => action.ask(inputs, mark, { timeoutSeconds: longestQuestion, ...options }));
    return answer && { mark: answer.mark, content: acceptedContent(answer.outputs) };
  });
}

async function fillInAndSend<I extends Fields, Answer>(
  { inputs }: ServerAction<I, Fields>,
  given: Inputs<I> | undefined,
  send: (inputs: Values<I>) => Promise<Answer>,
): Promise<Answer> {
  const caller = await known.callerId();
  const sendWith = (token: string) =>
    send(withKnown(inputs, given ?? {}, { 'access token': token, client: known.client, caller, member: caller }) as Values<I>);
  const needsToken = Object.values(inputs.fields).some((kind) => isKnown(kind) && kind.known === 'access token');
  return needsToken ? known.withToken(sendWith) : sendWith('');
}

function acceptedContent<Outputs extends object>(outputs: Outputs): Content<Outputs> {
  const refusal = refusalIn(outputs);
  if (refusal) throw new Refused(refusal);
  return contentOf(outputs);
}
