import { NotOpened } from '../../platform/otherApps';
import { Refused } from '../records/reply';
import { CallFailed, type Failure } from './serverCall';

const sentences: Record<Failure, string> = {
  unreachable: 'We could not reach Gradum. Check your connection and try again.',
  timeout: 'Gradum took too long to answer. Please try again.',
  malformed: 'Gradum did not understand that. Please update the app.',
  'unknown action': 'Gradum does not offer that any more. Please update the app.',
  outdated: 'This version of the app is too old for that. Please update it.',
  'session ended': 'You have been logged out. Please log in again.',
  'token refused': 'That did not work. Please try again.',
  'too many': 'That was tried too often. Please wait a while before you try again.',
  refused: 'You cannot do that.',
  'server error': 'Something went wrong at our end. Please try again.',
};

/** By the beginning of the address. */
const notOpened: Record<string, string> = {
  'tel:': 'No app for calls has opened here.',
  'mailto:': 'No app for e-mail has opened here.',
  'sms:': 'No app for text messages has opened here.',
  'http:': 'The page has not opened. Please tap again.',
  'https:': 'The page has not opened. Please tap again.',
};

/** What a member reads when something failed: one sentence, without codes. */
export function sentenceFor(error: unknown): string {
  if (error instanceof CallFailed) return sentences[error.failure] ?? sentences['server error'];
  if (error instanceof Refused) return error.message;
  if (error instanceof NotOpened) return notOpened[error.protocol] ?? 'This address leads nowhere.';
  return 'Something went wrong. Please try again.';
}

export const offlineSentence = 'You are offline. This appears as soon as you are connected.';
export const slowSentence = 'This takes longer than usual. It appears as soon as it is here.';
