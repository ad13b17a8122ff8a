import { Refused } from '../../app/runtime/records/reply';
import { inTransaction } from '../database';

/** A reply that says yes, with its data and with what stands beside them. */
export function success<Data = undefined, More extends object = object>(Data?: Data, more?: More) {
  return { Result: { SuccessFlag: 'True', ErrorMsg: '', Data, ...more } };
}

/** The member reads this sentence. */
export function refusal(ErrorMsg: string) {
  return { Result: { SuccessFlag: 'False', ErrorMsg } };
}

/** The reply to a write, which is done whole or, where it demands something in vain, not at all. */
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
