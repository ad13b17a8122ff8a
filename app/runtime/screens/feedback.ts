import { store } from '../store';

/** A hint says at the foot of the screen what the next tap does. */
type FeedbackKind = 'info' | 'success' | 'warning' | 'error' | 'hint';

export interface Feedback {
  kind: FeedbackKind;
  message: string;
  secondsShown: number;
}

const shown = store<Feedback | undefined>(undefined);

export const useFeedback = shown.use;

/** Long enough to read a sentence twice. */
const secondsToRead = 6;

/** Shows one sentence over the screen, in place of the one before. */
export function showFeedback(kind: FeedbackKind, message: string, secondsShown = secondsToRead): void {
  shown.set({ kind, message, secondsShown });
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
  if (shown.get()?.message === localStorage.getItem(leftUnder)) localStorage.removeItem(leftUnder);
  shown.set(undefined);
}
