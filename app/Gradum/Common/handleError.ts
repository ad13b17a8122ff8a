import { CancelledError } from '@tanstack/react-query';
import { isSignedIn, LogoutLocal } from '../../Gm_Profile_MCS/account';
import { readSession } from '../../runtime/calls/memberSession';
import { OnItsWay } from '../../runtime/calls/onItsWay';
import { sentenceFor } from '../../runtime/calls/sentences';
import { type CallFailed, isSessionEnd } from '../../runtime/calls/serverCall';
import { Deed } from '../../runtime/deeds/Deed';
import { log, logError } from '../../runtime/log';
import { DraftField } from '../../runtime/screens/drafts';
import { leaveMessageAtSignIn, showFeedback } from '../../runtime/screens/feedback';
import { replaceScreen } from '../screens';
import { isSomethingUnsent } from '../unsentChanges';

/** Creates the error handler for all screens of a flow. */
export function flowErrorHandler(flow: string): (exception: unknown) => void {
  return (exception) => {
    log(flow, exception instanceof Error ? `${exception.message} (${exception.name})` : String(exception));
    handleError(exception);
  };
}

/** Shows the error as one sentence. Ignores calls that were cancelled on purpose, and animations that the browser has skipped. */
export function handleError(exception: unknown): void {
  if (exception instanceof CancelledError) return;
  if (exception instanceof DOMException && ['AbortError', 'InvalidStateError', 'TimeoutError'].includes(exception.name)) return;
  logError('Common', exception);
  if (isSessionEnd(exception)) void endSession(exception);
  else showFeedback(exception instanceof OnItsWay ? 'info' : 'error', sentenceFor(exception));
}

/** For background work whose errors aren't shown. If the session has ended, the member must be told anyway. */
export function handleSessionEnd(exception: unknown): void {
  if (isSessionEnd(exception)) void endSession(exception);
}

let isLeaving = false;

/** The server has ended the session, so the member is signed out on the phone too. Several calls may report this at once. */
async function endSession(exception: CallFailed): Promise<void> {
  if (isLeaving) return;
  isLeaving = true;
  try {
    // If the sessions differ, the answer is for somebody who has already signed out. Somebody else may be signed in now.
    if (exception.session === (await readSession()) && (await isSignedIn())) {
      const isLost = isSomethingUnsent(await Deed.read(), await DraftField.read({ max: 1 }));
      leaveMessageAtSignIn(sentenceFor(exception) + (isLost ? " Changes that hadn't been sent are lost." : ''));
      await LogoutLocal();
      await replaceScreen('Login');
    }
  } finally {
    isLeaving = false;
  }
}
