/** A reply that says yes, with its data and with what stands beside them. */
export function success<Data, More extends object>(Data?: Data, more?: More) {
  return { Result: { SuccessFlag: 'True', ErrorMsg: '', Data, ...more } };
}

/** The member reads this sentence. */
export function refusal(ErrorMsg: string) {
  return { Result: { SuccessFlag: 'False', ErrorMsg } };
}
