import { showFeedback } from '../../runtime/feedback';
import { log, logError } from '../../runtime/log';
import { sentenceFor } from '../../runtime/sentences';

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
  showFeedback('error', sentenceFor(exception));
}
