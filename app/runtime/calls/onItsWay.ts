/** Thrown if the server hasn't answered yet. The request is stored on the phone and will be sent in the background. */
export class OnItsWay<Answer> extends Error {
  /** Resolves with the server's answer, whenever it comes. If no code handles a refusal, the app tells the member. */
  readonly outcome: Promise<Answer>;

  constructor(
    outcome: Promise<Answer>,
    /** Why there is no answer yet, if known. */
    readonly reason?: unknown,
  ) {
    super('The server has not answered yet');
    // With a promise of its own, an unhandled refusal is noticed here, even if other code handles the original one.
    this.outcome = outcome.then((answer) => answer);
  }
}

/** Also calls `close` if there is no answer for now. Otherwise, a sheet would go on asking about something that is already decided. */
export async function closingIfLate<Answer>(work: Promise<Answer>, close: () => void): Promise<Answer> {
  try {
    return await work;
  } catch (error) {
    if (error instanceof OnItsWay) close();
    throw error;
  }
}

/** Waits for the final answer, even if the phone is offline for a while. `mustWait` is called if there is no answer for now. */
export async function finalAnswer<Answer>(work: Promise<Answer>, mustWait = (_: OnItsWay<Answer>): void => {}): Promise<Answer> {
  try {
    return await work;
  } catch (error) {
    if (!(error instanceof OnItsWay)) throw error;
    mustWait(error);
    return error.outcome;
  }
}
