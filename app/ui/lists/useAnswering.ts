import { createContext, type ReactNode, useEffect, useState } from 'react';
import { OnItsWay } from '../../runtime/calls/onItsWay';
import type { ListState } from '../../runtime/questions/listState';
import { Refused } from '../../runtime/records/reply';

interface Answering {
  /** What the rows say that have been answered, by the ids of their answers. */
  said: Record<string, ReactNode>;
  /** They have been read, and go. */
  isLeaving: boolean;
  /** Says the sentence while the server is being told. */
  answer(id: string, sentence: ReactNode, give: () => Promise<void>): Promise<void>;
}

export const AnsweringContext = createContext<Answering>({ said: {}, isLeaving: false, answer: (_id, _sentence, give) => give() });

/** In milliseconds. What moves up when a row leaves takes no tap that was meant for what stood there before. */
const lasts = { sentence: 4000, leaving: 500 };

/** Whoever has come to an answer by keys goes on from there when he likes. */
const isReadByKeys = () => Boolean(document.querySelector('li:is(:focus-visible, :has(:focus-visible)) [data-said]'));

/**
 * A list stands still from the moment one of its rows is answered until the answer has been read, whatever the server says
 * meanwhile: no other row slides under a finger that taps twice, or goes on to the next.
 */
export function useAnswering<Row>(latest: ListState<Row>, sought: string): Answering & { list: ListState<Row> } {
  const now = { list: latest, sought, said: {}, isLeaving: false };
  const [still, stand] = useState<typeof now>();
  if (still && still.sought !== sought) stand(undefined);

  useEffect(() => {
    if (!still) return;
    function goOn(): void {
      if (still!.isLeaving) stand(undefined);
      else if (!isReadByKeys()) stand({ ...still!, isLeaving: true });
    }
    const timer = setInterval(goOn, still.isLeaving ? lasts.leaving : lasts.sentence);
    return () => clearInterval(timer);
  }, [still]);

  async function answer(id: string, sentence: ReactNode, give: () => Promise<void>): Promise<void> {
    const saying = (text: ReactNode) => (held: typeof now) => ({ ...held, isLeaving: false, said: { ...held.said, [id]: text } });
    stand((held = now) => saying(sentence)(held));
    try {
      await give();
    } catch (error) {
      if (!(error instanceof OnItsWay)) stand((held) => held && saying(error instanceof Refused ? 'Too late' : '')(held));
      throw error;
    }
  }

  return { ...(still ?? now), answer };
}
