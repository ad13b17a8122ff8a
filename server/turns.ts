import { CallFailed } from '../app/runtime/calls/serverCall';

/** Lets heavy work begin in the order in which it comes. Whoever would have to wait too long is refused at once. */
export function takeTurns({ atOnce, waiting, waitingForOne }: { atOnce: number; waiting: number; waitingForOne: number }) {
  const queue: { who: string; begin(): void }[] = [];
  let running = 0;

  return async function inTurn<T>(who: string, work: () => Promise<T>): Promise<T> {
    if (running < atOnce) running += 1;
    else {
      const isFull = queue.length >= waiting || queue.filter((other) => other.who === who).length >= waitingForOne;
      if (isFull) throw new CallFailed('too many', 'The server has too much of this to do');
      await new Promise<void>((begin) => queue.push({ who, begin }));
    }
    try {
      return await work();
    } finally {
      const next = queue.shift();
      if (next) next.begin();
      else running -= 1;
    }
  };
}
