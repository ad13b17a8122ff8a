import { isOnline } from '../../platform/network';
import { isKnown, type ToGive, withKnown } from '../records/known';
import type { Fields, RecordKind, Values } from '../records/record';
import { type Content, contentOf, Refused, refusalIn } from '../records/reply';
import { askAgain } from './knownAnswers';
import { withRepeats } from './repeats';
import type { ServerAction } from './serverAction';
import { CallFailed, readSession, type CallOptions as SendOptions } from './serverCall';

/** Values that the app fills in itself. */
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

interface QuestionOptions {
  /** Cancels the call. A later answer is ignored. */
  signal?: AbortSignal;
}

export interface CallOptions extends QuestionOptions {
  /** Called with the share of the request that has been sent. */
  onProgress?(share: number): void;
  /**
   * Used to recognise a repeated call: the same content means the same call. By default, its inputs are compared. Set this if some of
   * them differ on every attempt.
   */
  content?: unknown;
}

/**
 * Makes a call that the member is waiting for, and returns the contents of the reply. Values that the app knows, such as the access
 * token and the member's id, are filled in. If the server refuses, throws `Refused` with a sentence for the member. For what a
 * member decides, use `perform`: it also survives a lost answer.
 */
export async function call<I extends Fields, O extends Fields>(
  action: ServerAction<I, O>,
  ...[given, { content = given, ...options } = {}]: Arguments<I, CallOptions>
): Promise<Content<Values<O>>> {
  return withRepeats(action.endpoint, content, (deed) => callFor(deed, action, given, options));
}

const pauseMilliseconds = 500;

/** Makes a call with an id. The server does the work only once per id, and then repeats the same answer. */
export async function callFor<I extends Fields, O extends Fields>(
  deed: string,
  action: ServerAction<I, O>,
  given: Inputs<I> | undefined,
  options: Partial<SendOptions> = {},
): Promise<Content<Values<O>>> {
  const send = () => fillInAndSend(action, given, (inputs) => action.send(inputs, { ...options, deed }));
  const sendAgain = async (error: unknown) => {
    if (!(error instanceof CallFailed) || error.failure !== 'unreachable' || !isOnline()) throw error;
    // A connection that has just dropped often works again a moment later.
    await new Promise((resolve) => setTimeout(resolve, pauseMilliseconds));
    return send();
  };
  return acceptedContent(await send().catch(sendAgain));
}

/** In seconds. A lost query must not block the next one for ever. */
const longestQuestion = 60;

/**
 * Sends a query, which changes nothing on the server. If the answer hasn't changed since last time, the server only says so, and the
 * same object is returned as before. Queries are kept in memory, so they must not contain secrets.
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
