import { isInShell } from '../../platform/browser';
import { NotOpened } from '../../platform/otherApps';
import { Refused } from '../records/reply';
import { OnItsWay } from './onItsWay';
import { CallFailed, type Failure, isOutdated } from './serverCall';

/** A page in a browser reloads by itself. */
const outdated = isInShell() ? 'This version of the app is too old for that. Please update it.' : 'Gradum is being updated. Please wait a moment.';

const sentences: Record<Failure, string> = {
  unreachable: "We couldn't reach Gradum. Check your connection and try again.",
  timeout: 'Gradum took too long to answer. Please try again.',
  malformed: "Gradum didn't understand that. Please try again.",
  'unknown action': outdated,
  outdated,
  'session ended': 'You have been logged out. Please log in again.',
  'token refused': "That didn't work. Please try again.",
  'too many': 'Too many attempts. Please wait a while, then try again.',
  refused: "You can't do that.",
  blocked: "Your account is blocked. If you think that's a mistake, please write to our office.",
  'server error': 'Something went wrong on our end. Please try again.',
};

/** Keyed by the beginning of the address. */
const notOpened: Record<string, string> = {
  'tel:': "We couldn't open your phone app.",
  'mailto:': "We couldn't open your e-mail app.",
  'sms:': "We couldn't open your messaging app.",
  'http:': "The page didn't open. Please tap again.",
  'https:': "The page didn't open. Please tap again.",
};

/** The sentence that a member reads after an error, without any codes. */
export function sentenceFor(error: unknown): string {
  if (error instanceof CallFailed) return sentences[error.failure] ?? sentences['server error'];
  if (error instanceof Refused) return error.message;
  if (error instanceof OnItsWay && isOutdated(error.reason)) return `${outdated} We'll send this afterwards.`;
  if (error instanceof OnItsWay) return "We can't reach Gradum right now. We'll send this as soon as you're connected.";
  if (error instanceof NotOpened) return notOpened[error.protocol] ?? "This link doesn't work.";
  return 'Something went wrong. Please try again.';
}

export const offlineSentence = "You're offline. This will appear as soon as you're connected.";
export const slowSentence = "This is taking longer than usual. It'll appear as soon as it has loaded.";
