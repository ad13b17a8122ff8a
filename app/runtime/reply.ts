import { text } from './record';

/** How every result record of the back end begins. */
export const outcome = { SuccessFlag: text, ErrorMsg: text };

interface Reply {
  Result: { SuccessFlag: string; ErrorMsg: string };
}

export function isSuccessful({ Result }: Reply): boolean {
  return Result.SuccessFlag === 'True';
}

/** A reply that arrived and says no; its message is the server's own sentence. */
export class Refused extends Error {}

/** For callers that can only go on with a successful reply. */
export function successful<R extends Reply>(reply: R): R {
  if (!isSuccessful(reply)) throw new Refused(reply.Result.ErrorMsg || 'The server refused the request.');
  return reply;
}
