import { isSignedIn, LogoutLocal } from '../../Gm_Profile_MCS/account';
import { readSession } from '../../runtime/calls/memberSession';
import { OnItsWay } from '../../runtime/calls/onItsWay';
import { sentenceFor } from '../../runtime/calls/sentences';
import { CallFailed } from '../../runtime/calls/serverCall';
import { log, logError } from '../../runtime/log';
import { leaveMessageAtSignIn, showFeedback } from '../../runtime/screens/feedback';
import { replaceScreen } from '../screens';

/** What every screen of a flow does with an exception that it has not handled itself. */
export function flowErrorHandler(flow: string): (exception: unknown) => void {
  return (exception) => {
    log(flow, exception instanceof Error ? `${exception.message} (${exception.name})` : String(exception));
    handleError(exception);
  };
}

/** Tells the member in one sentence. What has been given up on purpose is no failure. */
export function handleError(exception: unknown): void {
  if (exception instanceof DOMException && ['AbortError', 'InvalidStateError', 'TimeoutError'].includes(exception.name)) return;
  logError('Common', exception);
  if (isSessionEnd(exception)) void endSession(exception);
  else showFeedback(exception instanceof OnItsWay ? 'info' : 'error', sentenceFor(exception));
}

/** For work that fails silently otherwise: the end of the session concerns the member even then. */
export function heedSessionEnd(exception: unknown): void {
  if (isSessionEnd(exception)) void endSession(exception);
}

const isSessionEnd = (exception: unknown): exception is CallFailed => exception instanceof CallFailed && exception.failure === 'session ended';

let isLeaving = false;

/** The server no longer knows the member, so the phone forgets him too. Many calls may learn it at once. */
async function endSession(exception: CallFailed): Promise<void> {
  if (isLeaving) return;
  isLeaving = true;
  try {
    // Otherwise it is a late answer to somebody who has signed out, maybe before the next member came.
    if (exception.session === (await readSession()) && (await isSignedIn())) {
      leaveMessageAtSignIn(sentenceFor(exception));
      await LogoutLocal();
      await replaceScreen('Login');
    }
  } finally {
    isLeaving = false;
  }
}
