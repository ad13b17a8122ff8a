export type FeedbackKind = 'info' | 'success' | 'warning' | 'error';

export interface Feedback {
  kind: FeedbackKind;
  message: string;
}

let shown: Feedback | undefined;
let refusal = '';
const listeners = new Set<() => void>();

function tellListeners(): void {
  for (const listener of listeners) listener();
}

function show(feedback: Feedback | undefined): void {
  shown = feedback;
  tellListeners();
}

/** Shows one sentence over the screen, in place of the one before. */
export function showFeedback(kind: FeedbackKind, message: string): void {
  show({ kind, message });
}

const leftUnder = 'message at the sign-in';

/** For a member whom the app signs out: the sign-in shows it, also when the page is loaded again on the way there. */
export function leaveMessageAtSignIn(message: string): void {
  localStorage.setItem(leftUnder, message);
}

export function showMessageLeftAtSignIn(): void {
  const message = localStorage.getItem(leftUnder);
  if (message) showFeedback('error', message);
}

/** Closes the message that is shown, whichever it is. */
export function closeFeedback(): void {
  if (shown?.message === localStorage.getItem(leftUnder)) localStorage.removeItem(leftUnder);
  show(undefined);
}

export function shownFeedback(): Feedback | undefined {
  return shown;
}

/** Shows why the server refused a form. The sentence stays until the member changes something or tries again. */
export function showRefusal(sentence: string): void {
  refusal = sentence;
  tellListeners();
}

export const closeRefusal = () => showRefusal('');

/** The empty text while nothing is refused. */
export const shownRefusal = () => refusal;

export function onFeedback(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}
