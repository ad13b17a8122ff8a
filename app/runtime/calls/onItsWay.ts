/** The server has not answered yet. What was decided lies on the phone, and goes out by itself. */
export class OnItsWay<Answer> extends Error {
  /** The server's answer, whenever it comes. Whoever takes it over tells the member of a refusal; otherwise, the app does. */
  readonly outcome: Promise<Answer>;

  constructor(outcome: Promise<Answer>) {
    super('The server has not answered yet');
    // Others may listen to the same promise, and a refusal that somebody has heard counts as told.
    this.outcome = outcome.then((answer) => answer);
  }
}

/** For somebody who waits until the phone has a network again. `mustWait` hears of it when it takes that long. */
export async function inTheEnd<Answer>(work: Promise<Answer>, mustWait = (_: OnItsWay<Answer>): void => {}): Promise<Answer> {
  try {
    return await work;
  } catch (error) {
    if (!(error instanceof OnItsWay)) throw error;
    mustWait(error);
    return error.outcome;
  }
}
