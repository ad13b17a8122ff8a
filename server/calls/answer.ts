import { createHash } from 'node:crypto';
import type { ServerAction } from '../../app/runtime/calls/serverAction';
import { type AnswerEnvelope, CallFailed, type RequestEnvelope } from '../../app/runtime/calls/serverCall';
import { isKnown } from '../../app/runtime/records/known';
import { type AnyRecord, type Fields, type Given, type Values, WrongValue } from '../../app/runtime/records/record';
import { refusalIn } from '../../app/runtime/records/reply';
import { isAccessToken } from './accessToken';
import { type Caller, isShutOut } from './caller';
import { doOnce, type Outcome } from './doneOnce';
import { demandSizes, maxBytesOf } from './inputSizes';

type Answer<O extends Fields> = Given<Values<O>>;
type Handler<I extends Fields, O extends Fields> = (inputs: Values<I>, caller: Caller) => Answer<O> | Promise<Answer<O>>;

interface Answered {
  action: ServerAction<Fields, Fields>;
  isForGuests: boolean;
  handler: Handler<Fields, Fields>;
}

const answered = new Map<string, Answered>();

function register(action: unknown, handler: unknown, isForGuests: boolean): void {
  const registered = { action, handler, isForGuests } as Answered;
  answered.set(registered.action.endpoint, registered);
}

/** Registers the handler of an action that only signed-in members may call. */
export function answer<I extends Fields, O extends Fields>(action: ServerAction<I, O>, handler: Handler<I, O>): void {
  register(action, handler, false);
}

/** Registers the handler of an action that guests may call too. */
export function answerEverybody<I extends Fields, O extends Fields>(action: ServerAction<I, O>, handler: Handler<I, O>): void {
  register(action, handler, true);
}

/** The bytes that a request may have in addition to its inputs. */
const roomForEnvelope = 500;
/** The characters that a request may have in addition to its files. */
const roomForWords = 100_000;

/** Checks whether the caller may use the action. Returns the request's maximum size in bytes. */
export function admit(endpoint: string, caller: Caller): number {
  const { action, isForGuests } = answeredAt(endpoint);
  if (!isForGuests && !caller.memberId) throw new CallFailed('session ended', 'Only a signed-in member may call this');
  if (!isForGuests && isShutOut(caller.memberId)) throw new CallFailed('blocked', 'This member is blocked');
  return maxBytesOf(action.inputs) + roomForEnvelope;
}

function answeredAt(endpoint: string): Answered {
  const found = answered.get(endpoint);
  if (!found) throw new CallFailed('unknown action', `There is no action at ${endpoint}`);
  return found;
}

/** Returns the answer as JSON text. Throws a `CallFailed` if the caller may not use the action, or something is wrong with the request. */
export async function answerTo(endpoint: string, json: string, caller: Caller): Promise<string> {
  admit(endpoint, caller);
  const { action, handler, isForGuests } = answeredAt(endpoint);
  const { version, inputs, deed, known } = readEnvelope(json);
  if (version !== action.version()) throw new CallFailed('outdated', `${endpoint} has another interface than the caller expects`);
  const given = readInputs(action, inputs);
  checkKnownInputs(action.inputs, given, caller);
  if (!deed) return inAWord(known, textOf(action, await handler(given, caller)));
  if (!/^[\w-]{22,64}$/.test(deed)) throw new CallFailed('malformed', 'Anybody could guess the id of this deed');

  const outcomeOf = (outputs: Answer<Fields>): Outcome => ({ text: textOf(action, outputs), isRefused: refusalIn(outputs) !== undefined });
  // The member's id is part of the key, so that nobody else gets the stored answer. It is left out if guests may call the action too: the
  // first attempt may have signed the caller in or out, and the repeated request must still find its answer.
  return doOnce(`${endpoint} ${isForGuests ? '' : caller.memberId} ${deed}`, caller, () => {
    const outputs = handler(given, caller);
    return outputs instanceof Promise ? outputs.then(outcomeOf) : outcomeOf(outputs);
  });
}

function textOf(action: ServerAction<Fields, Fields>, outputs: Answer<Fields>): string {
  const text = texts.get(outputs) ?? JSON.stringify({ outputs: action.outputs.write(outputs) } satisfies AnswerEnvelope);
  texts.set(outputs, text);
  return text;
}

/** If a handler returns the same object as before, its JSON text is reused. */
const texts = new WeakMap<object, string>();

/** Returns a short "unchanged" if the caller already has this answer. */
function inAWord(known: string | undefined, text: string): string {
  if (known === undefined) return text;
  const mark = createHash('sha256').update(text).digest('base64url');
  return mark === known ? JSON.stringify({ isUnchanged: true } satisfies AnswerEnvelope) : `{"mark":"${mark}",${text.slice(1)}`;
}

function readEnvelope(json: string): Partial<RequestEnvelope> {
  // Only files may be large. Millions of small values would block the server while they are parsed.
  const isLong = json.length > roomForWords && json.replace(/"[\w+/=]*"/g, '').length > roomForWords;
  if (isLong) throw new CallFailed('malformed', 'The request is too long');
  try {
    return JSON.parse(json) ?? {};
  } catch {
    throw new CallFailed('malformed', "The request isn't valid JSON");
  }
}

/** Checks the values that the app fills in itself: the access token must be valid, and the member's id must be the caller's own. */
function checkKnownInputs({ fields }: AnyRecord, given: Values<Fields>, caller: Caller): void {
  for (const [name, kind] of Object.entries(fields)) {
    const value = given[name] as any;
    if ('fields' in kind) checkKnownInputs(kind as AnyRecord, value, caller);
    if (!isKnown(kind)) continue;
    if (kind.known === 'access token' && !isAccessToken(value)) throw new CallFailed('token refused', 'The access token is not valid');
    if (kind.known === 'caller') caller.mustBe(value);
  }
}

function readInputs(action: ServerAction<Fields, Fields>, inputs: unknown): Values<Fields> {
  try {
    const given = action.inputs.read(inputs, 'inputs');
    demandSizes(action.inputs, given);
    return given;
  } catch (error) {
    throw error instanceof WrongValue ? new CallFailed('malformed', error.message) : error;
  }
}
