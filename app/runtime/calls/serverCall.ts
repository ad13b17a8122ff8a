import { upload } from '../../platform/upload';
import { Refused } from '../records/reply';

/** Why a call brought no answer. */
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

/** The one exception of every failed call. */
export class CallFailed extends Error {
  constructor(
    readonly failure: Failure,
    message: string,
    /** Whose call it was: the session that went with it. */
    readonly session = '',
  ) {
    super(message);
  }
}

/** The call, or its answer, has got lost: nobody here knows what the server did. */
export const isLost = (error: unknown) => error instanceof CallFailed && ['unreachable', 'timeout'].includes(error.failure);

export interface RequestEnvelope {
  version: string;
  inputs: unknown;
  /** Names what the call is to do, so that it is done once however often the call is made. */
  deed?: string;
  /** The mark of the answer that the phone has to the same question, or the empty text for none yet. */
  known?: string;
}

/** `mark` tells these outputs from all others, for whoever asks again. */
type Outputs = { outputs: unknown; mark?: string };
/** `refusal` is a sentence for the member. */
export type AnswerEnvelope = Outputs | { isUnchanged: true } | { refusal: string } | { failure: Failure; message: string };

/** The header in which the member's session travels, beside the named inputs. */
export const sessionHeader = 'Gradum-Session';
/** The header that names the installation, by which the server knows a member's own phone again. */
export const phoneHeader = 'Gradum-Phone';
/** The header that names the state in which the server was before it answered a member: another one after every write. */
export const stateHeader = 'Gradum-State';

interface Connection {
  /** Empty where the server is the one that the page came from. */
  address: string;
  readSession(): Promise<string>;
  /** Does so only while the session that made the call is still the phone's, and says whether it was. */
  replaceSession(former: string, session: string): Promise<boolean>;
  /** What names this installation, or nothing. */
  phone?(): string;
}

let connection: Connection = { address: '', readSession: async () => '', replaceSession: async () => true };

export function connectTo(server: Connection): void {
  connection = server;
}

let heardState = '';

/** As the server has named it last; the empty text where it did not. */
export const serverState = () => heardState;

export const readSession = () => connection.readSession();

/** The address of something that the server keeps, such as a picture. */
export function serverAddress(path: string): string {
  return new URL(path, connection.address || location.origin).href;
}

export interface CallOptions {
  timeoutSeconds: number;
  /** Of whoever makes the call; by itself, of whoever is signed in by then. */
  session?: string;
  /** Ends the call. An answer that comes later has no effect, and opens no session. */
  signal?: AbortSignal;
  /** Hears which share of the request has gone out, for somebody who waits for a file. */
  onProgress?(share: number): void;
}

/** Gives nothing where the answer that the phone has still holds. */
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
    body: JSON.stringify(request),
    signal: signal ? AbortSignal.any([signal, timeout]) : timeout,
  };
  const { answer, opened } = await post(`${connection.address}/${endpoint}`, call, onProgress);
  if (opened && !(await connection.replaceSession(session, opened))) throw hasLeft();
  if ('outputs' in answer) return answer;
  if ('isUnchanged' in answer) return undefined;
  if ('refusal' in answer) throw new Refused(answer.refusal);
  // A late answer to somebody who has signed out must not concern whoever has signed in since.
  const isLeft = answer.failure === 'session ended' && session !== (await connection.readSession());
  throw isLeft ? hasLeft() : new CallFailed(answer.failure, answer.message, session);
}

const hasLeft = () => new DOMException('Whoever made the call has left the phone meanwhile', 'AbortError');

interface Exchanged {
  answer: AnswerEnvelope;
  /** The session that the server has opened with it. */
  opened?: string | null;
}

async function post(address: string, request: RequestInit, onProgress: CallOptions['onProgress']): Promise<Exchanged> {
  try {
    const response = await (onProgress ? upload(address, request, onProgress) : fetch(address, request));
    const answer = await response.json();
    heardState = response.headers.get(stateHeader) ?? '';
    request.signal?.throwIfAborted();
    if (typeof answer === 'object' && answer !== null) return { answer, opened: response.headers.get(sessionHeader) };
    return { answer: { failure: 'server error', message: `The answer of ${address} is no envelope` } };
  } catch (error) {
    // Old web views call a call that took too long aborted, too.
    const { name, message } = (request.signal?.aborted ? request.signal.reason : error) as Error;
    if (name === 'AbortError') throw error;
    if (name === 'TimeoutError') return { answer: { failure: 'timeout', message } };
    // A proxy's error page, or an answer that broke off, is no answer of the server's either.
    return { answer: { failure: 'unreachable', message } };
  }
}
