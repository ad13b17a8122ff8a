import { CallFailed } from '../../app/runtime/calls/serverCall';

interface Waiting {
  begin(): void;
  refuse(reason: CallFailed): void;
}

/**
 * Limits how much heavy work runs at once. Callers take turns, so those with a lot of work wait longer. If too much is waiting, the
 * caller with the most waiting work loses its last item.
 */
export function takeTurns({ atOnce, waiting }: { atOnce: number; waiting: number }) {
  /** The waiting work of each caller. The next caller is first. */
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
