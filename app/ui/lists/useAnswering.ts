import { createContext, type ReactNode, useEffect, useState } from 'react';
import { OnItsWay } from '../../runtime/calls/onItsWay';
import type { ListState } from '../../runtime/questions/listState';
import { Refused } from '../../runtime/records/reply';

interface Answering {
  /** The texts that replace the buttons in answered rows, by the id of the row's `Answers`. */
  said: Record<string, ReactNode>;
  /** The texts have been shown long enough, and the rows are about to disappear. */
  isLeaving: boolean;
  /** Shows the sentence at once, without waiting for the server. */
  answer(id: string, sentence: ReactNode, give: () => Promise<void>): Promise<void>;
}

export const AnsweringContext = createContext<Answering>({ said: {}, isLeaving: false, answer: (_id, _sentence, give) => give() });

/** In milliseconds. During `leaving`, taps are ignored, because other rows are moving up. */
const lasts = { sentence: 4000, leaving: 500 };

/** If the user has reached the result with the keyboard, it stays until they move on. */
const isReadByKeys = () => Boolean(document.querySelector('li:is(:focus-visible, :has(:focus-visible)) [data-said]'));

/**
 * Freezes the list from the first answer until the result has been read, whatever the server sends. Otherwise, another row could
 * move under the user's finger.
 */
export function useAnswering<Row>(latest: ListState<Row>, searchText: string): Answering & { list: ListState<Row> } {
  const now = { list: latest, searchText, said: {}, isLeaving: false };
  const [still, stand] = useState<typeof now>();
  if (still && still.searchText !== searchText) stand(undefined);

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
