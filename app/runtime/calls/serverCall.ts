import { upload } from '../../platform/upload';
import { Refused } from '../records/reply';

/** Why a call failed. */
export type Failure =
  | 'unreachable'
  | 'timeout'
  | 'malformed'
  | 'unknown action'
  | 'outdated'
  | 'session ended'
  | 'token refused'
  | 'refused'
  | 'blocked'
  | 'too many'
  | 'server error';

/** Thrown if a call fails. If the server refuses with a sentence of its own, `Refused` is thrown instead. */
export class CallFailed extends Error {
  constructor(
    readonly failure: Failure,
    message: string,
    /** The session that the call was made with. */
    readonly session = '',
  ) {
    super(message);
  }
}

/** The request or its answer was lost, so the app can't know whether the server did the work. */
export const isLost = (error: unknown) => error instanceof CallFailed && ['unreachable', 'timeout'].includes(error.failure);

/** The app and the server are from different versions. The call may succeed once one of them has been updated. */
export const isOutdated = (error: unknown) => error instanceof CallFailed && ['outdated', 'unknown action'].includes(error.failure);

/** The server has ended the member's session, for example after a new password on another phone. */
export const isSessionEnd = (error: unknown): error is CallFailed => error instanceof CallFailed && error.failure === 'session ended';

export interface RequestEnvelope {
  version: string;
  inputs: unknown;
  /** An id for the work, so that it is done once, however often the call is repeated. */
  deed?: string;
  /** The mark of the answer that the phone already has; an empty text if there is none. */
  known?: string;
}

/** `mark` identifies this version of the outputs, for the next time they are requested. */
type Outputs = { outputs: unknown; mark?: string };
/** `refusal` is a sentence for the member. */
export type AnswerEnvelope = Outputs | { isUnchanged: true } | { refusal: string } | { failure: Failure; message: string };

/** The header with the member's session. */
export const sessionHeader = 'Gradum-Session';
/** The header with the installation's name, by which the server recognises a member's own phone. */
export const phoneHeader = 'Gradum-Phone';
/** The header with the state of the server's database before it answered a member. It changes with every write. */
export const stateHeader = 'Gradum-State';

interface Connection {
  /** Empty if the page came from the same server. */
  address: string;
  readSession(): Promise<string>;
  /** Replaces the session, but only if the phone still has the one that made the call. Returns whether it did. */
  replaceSession(former: string, session: string): Promise<boolean>;
  /** The name of this installation, if it has one. */
  phone?(): string;
  /** Called if the server didn't understand a call. Returns whether that is because the server has another version of the app. */
  update?(failure: Failure, endpoint: string): Promise<boolean>;
}

let connection: Connection = { address: '', readSession: async () => '', replaceSession: async () => true };

export function connectTo(server: Connection): void {
  connection = server;
}

let heardState = '';

/** The state of the server according to its last answer; an empty text if that didn't contain it. */
export const serverState = () => heardState;

export const readSession = () => connection.readSession();

/** The full address of a file on the server, such as a picture. */
export function serverAddress(path: string): string {
  return new URL(path, connection.address || location.origin).href;
}

export interface CallOptions {
  timeoutSeconds: number;
  /** The caller's session; by default, that of the member who is signed in now. */
  session?: string;
  /** Cancels the call. A later answer is ignored and opens no session. */
  signal?: AbortSignal;
  /** Called with the share of the request that has been sent. */
  onProgress?(share: number): void;
}

/** The server refuses texts with NUL characters, which some programs copy along. */
const withoutNul = (_: string, value: unknown) => (typeof value === 'string' ? value.replaceAll('\0', '') : value);

/** Returns `undefined` if the answer that the phone has is still valid. */
export async function callServer(
  endpoint: string,
  request: RequestEnvelope,
  { timeoutSeconds, session: given, signal, onProgress }: CallOptions,
): Promise<Outputs | undefined> {
  const session = given ?? (await connection.readSession());
  const phone = connection.phone?.();
  const timeout = AbortSignal.timeout(timeoutSeconds * 1000);
  const call = {
    method: 'POST',
    headers: { 'Content-Type': 'application/json', ...(session && { [sessionHeader]: session }), ...(phone && { [phoneHeader]: phone }) },
    body: JSON.stringify(request, withoutNul),
    signal: signal ? AbortSignal.any([signal, timeout]) : timeout,
  };
  const { answer, opened } = await post(`${connection.address}/${endpoint}`, call, onProgress);
  if (opened && !(await connection.replaceSession(session, opened))) throw hasLeft();
  if ('outputs' in answer) return answer;
  if ('isUnchanged' in answer) return undefined;
  if ('refusal' in answer) throw new Refused(answer.refusal);
  // A late answer to somebody who has signed out must not affect the next member.
  const isLeft = answer.failure === 'session ended' && session !== (await connection.readSession());
  if (isLeft) throw hasLeft();
  const isOld = notUnderstood.includes(answer.failure) && (await connection.update?.(answer.failure, endpoint));
  throw new CallFailed(isOld ? 'outdated' : answer.failure, answer.message, session);
}

const notUnderstood: Failure[] = ['malformed', 'unknown action', 'outdated'];

export const hasLeft = () => new DOMException('The member who made the call has signed out', 'AbortError');

interface Exchanged {
  answer: AnswerEnvelope;
  /** The session that the server has opened with this answer. */
  opened?: string | null;
}

async function post(address: string, request: RequestInit, onProgress: CallOptions['onProgress']): Promise<Exchanged> {
  try {
    const response = await (onProgress ? upload(address, request, onProgress) : fetch(address, request));
    const answer = await response.json();
    heardState = response.headers.get(stateHeader) ?? '';
    request.signal?.throwIfAborted();
    if (typeof answer === 'object' && answer !== null) return { answer, opened: response.headers.get(sessionHeader) };
    return { answer: { failure: 'server error', message: `The answer from ${address} isn't an object` } };
  } catch (error) {
    // Old web views report a timeout as an abort, so look at the signal's own reason.
    const { name, message } = (request.signal?.aborted ? request.signal.reason : error) as Error;
    if (name === 'AbortError') throw error;
    if (name === 'TimeoutError') return { answer: { failure: 'timeout', message } };
    // A proxy's error page, or an incomplete answer, counts as no answer.
    return { answer: { failure: 'unreachable', message } };
  }
}
