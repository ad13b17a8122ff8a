import { NotOpened } from '../../platform/otherApps';
import { Refused } from '../records/reply';
import { OnItsWay } from './onItsWay';
import { CallFailed, type Failure } from './serverCall';

const sentences: Record<Failure, string> = {
  unreachable: "We couldn't reach Gradum. Check your connection and try again.",
  timeout: 'Gradum took too long to answer. Please try again.',
  malformed: "Gradum didn't understand that. Please update the app.",
  'unknown action': "Gradum doesn't offer that any more. Please update the app.",
  outdated: 'This version of the app is too old for that. Please update it.',
  'session ended': 'You have been logged out. Please log in again.',
  'token refused': "That didn't work. Please try again.",
  'too many': 'Too many tries. Please wait a while before the next one.',
  refused: "You can't do that.",
  blocked: "Your account is blocked. If you think that's a mistake, please write to your school.",
  'server error': 'Something went wrong at our end. Please try again.',
};

/** By the beginning of the address. */
const notOpened: Record<string, string> = {
  'tel:': "We couldn't open an app for calls.",
  'mailto:': "We couldn't open your e-mail.",
  'sms:': "We couldn't open your text messages.",
  'http:': "The page didn't open. Please tap again.",
  'https:': "The page didn't open. Please tap again.",
};

/** What a member reads when something failed: one sentence, without codes. */
export function sentenceFor(error: unknown): string {
  if (error instanceof CallFailed) return sentences[error.failure] ?? sentences['server error'];
  if (error instanceof Refused) return error.message;
  if (error instanceof OnItsWay) return "We can't reach Gradum right now. This goes out by itself as soon as you're connected.";
  if (error instanceof NotOpened) return notOpened[error.protocol] ?? "This link doesn't lead anywhere.";
  return 'Something went wrong. Please try again.';
}

export const offlineSentence = "You're offline. This will appear as soon as you're connected.";
export const slowSentence = "This is taking longer than usual. It'll appear as soon as it's here.";
