/** The server hasn't answered yet. The request is stored on the phone and will be sent in the background. */
export class OnItsWay<Answer> extends Error {
  /** Resolves with the server's answer, whenever it comes. Code that uses it must also report a refusal to the member; otherwise, the app does. */
  readonly outcome: Promise<Answer>;

  constructor(outcome: Promise<Answer>) {
    super('The server has not answered yet');
    // A promise of its own: if somebody else handles a refusal of the shared one, it would wrongly count as reported.
    this.outcome = outcome.then((answer) => answer);
  }
}

/** Waits for the final answer, even if the phone is offline for a while. `mustWait` is called if it takes that long. */
export async function finalAnswer<Answer>(work: Promise<Answer>, mustWait = (_: OnItsWay<Answer>): void => {}): Promise<Answer> {
  try {
    return await work;
  } catch (error) {
    if (!(error instanceof OnItsWay)) throw error;
    mustWait(error);
    return error.outcome;
  }
}
