import { CallFailed } from '../../app/runtime/calls/serverCall';

interface Waiting {
  begin(): void;
  refuse(reason: CallFailed): void;
}

/**
 * Lets heavy work begin, so much at once. Whoever has more of it than others waits longer: all take turns, and once too much
 * is waiting, the last of those who have most gives way.
 */
export function takeTurns({ atOnce, waiting }: { atOnce: number; waiting: number }) {
  /** Whoever is next stands first. */
  const queues = new Map<string, Waiting[]>();
  let running = 0;

  function lineUp(who: string): Promise<void> {
    const own = queues.get(who) ?? [];
    const all = [...queues.values()];
    if (all.flat().length >= waiting) {
      const tooMuch = new CallFailed('too many', 'The server has too much of this to do');
      const longest = all.reduce((one, other) => (other.length > one.length ? other : one));
      if (longest.length <= own.length + 1) throw tooMuch;
      longest.pop()!.refuse(tooMuch);
    }
    queues.set(who, own);
    return new Promise((begin, refuse) => own.push({ begin, refuse }));
  }

  function next(): void {
    const [first] = queues;
    if (!first) {
      running -= 1;
      return;
    }
    const [who, queue] = first;
    const { begin } = queue.shift()!;
    queues.delete(who);
    if (queue.length) queues.set(who, queue);
    begin();
  }

  return async function inTurn<T>(who: string, work: () => Promise<T>): Promise<T> {
    if (running < atOnce) running += 1;
    else await lineUp(who);
    try {
      return await work();
    } finally {
      next();
    }
  };
}
