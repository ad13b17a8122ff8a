import { Refused } from '../../app/runtime/records/reply';
import { inTransaction } from '../database';

/** A successful reply, with its data and other fields. */
export function success<Data = undefined, More extends object = object>(Data?: Data, more?: More) {
  return { Result: { SuccessFlag: 'True', ErrorMsg: '', Data, ...more } };
}

/** A reply that refuses the request, with a sentence for the member. */
export function refusal(ErrorMsg: string) {
  return { Result: { SuccessFlag: 'False', ErrorMsg } };
}

/** Runs a write in one transaction and returns the reply. If a `demand` fails, nothing is changed. */
export function outcomeOf(write: () => void) {
  try {
    inTransaction(write);
    return success();
  } catch (error) {
    if (error instanceof Refused) return refusal(error.message);
    throw error;
  }
}

export function demand(condition: unknown, sentence: string): asserts condition {
  if (!condition) throw new Refused(sentence);
}
