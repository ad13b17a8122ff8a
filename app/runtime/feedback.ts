export type FeedbackKind = 'info' | 'success' | 'warning' | 'error';

export interface Feedback {
  kind: FeedbackKind;
  message: string;
}

let shown: Feedback | undefined;
const listeners = new Set<() => void>();

function show(feedback: Feedback | undefined): void {
  shown = feedback;
  for (const listener of listeners) listener();
}

/** Shows one sentence over the screen, in place of the one before. */
export function showFeedback(kind: FeedbackKind, message: string): void {
  show({ kind, message });
}

/** Closes the message that is shown, whichever it is. */
export function closeFeedback(): void {
  show(undefined);
}

export function shownFeedback(): Feedback | undefined {
  return shown;
}

export function onFeedback(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}
