import { store } from '../store';

/** A hint appears at the bottom of the screen and says what the next tap will do. */
type FeedbackKind = 'info' | 'success' | 'warning' | 'error' | 'hint';

export interface Feedback {
  kind: FeedbackKind;
  message: string;
  secondsShown: number;
}

const shown = store<Feedback | undefined>(undefined);

export const useFeedback = shown.use;

/** Enough to read a sentence twice. */
const secondsToRead = 6;

/** Shows one sentence over the screen. It replaces the previous one. */
export function showFeedback(kind: FeedbackKind, message: string, secondsShown = secondsToRead): void {
  shown.set({ kind, message, secondsShown });
}

const leftUnder = 'message at the sign-in';

/** Shows a message on the login page after the app has signed a member out. It survives a reload on the way there. */
export function leaveMessageAtSignIn(message: string): void {
  localStorage.setItem(leftUnder, message);
}

export function showMessageLeftAtSignIn(): void {
  const message = localStorage.getItem(leftUnder);
  if (message) showFeedback('error', message);
}

export function closeFeedback(): void {
  if (shown.get()?.message === localStorage.getItem(leftUnder)) localStorage.removeItem(leftUnder);
  shown.set(undefined);
}
