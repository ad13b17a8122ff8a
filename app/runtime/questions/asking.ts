import type { Query } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { offlineSentence, sentenceFor, slowSentence } from '../calls/sentences';
import { CallFailed } from '../calls/serverCall';
import type { Waiting } from './listState';
import { queryClient } from './queries';

/** Begins the key of every question to the server. Its name follows. */
export const questions = 'questions';

const secondsBetweenTries = 30;

/**
 * Every showing asks anew, and so does the return to the app or to a network. A question without an answer is asked again by
 * itself, also where the phone noticed no change of its network.
 */
export const freshness = () => ({
  refetchInterval: ({ state }: { state: { error: unknown } }) => state.error instanceof CallFailed && secondsBetweenTries * 1000,
});

/** Whether an answer of before this visit still holds. Without rows, a list says so only then. */
export const isConfirmed = ({ isFetching, isFetchedAfterMount }: { isFetching: boolean; isFetchedAfterMount: boolean }) => isFetchedAfterMount || !isFetching;

const patienceSeconds = 20;

/** What stands in the place of an answer. Whoever waits long is told so, and can ask again; the answer counts however late it comes. */
export function useWaiting(name: string, query: { error: unknown; isPaused: boolean }, isAnswered: boolean): Waiting {
  const { isPaused } = query;
  const failure = isAnswered ? null : query.error;
  // It stands there until an answer comes or somebody tries again, and not only until the app does so by itself.
  const [told, tell] = useState({ name, failure });
  if (told.name !== name || (failure ? failure !== told.failure : isAnswered && told.failure)) tell({ name, failure });
  const error = failure ?? (told.name === name ? told.failure : null);
  // The end of the session is told at the sign-in, to which the app leads then.
  const isLeaving = error instanceof CallFailed && error.failure === 'session ended';
  const isAsking = !isAnswered && !isPaused && (!error || isLeaving);
  const [tries, setTries] = useState(0);
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    setIsLate(false);
    if (!isAsking) return;
    const timer = setTimeout(setIsLate, patienceSeconds * 1000, true);
    return () => clearTimeout(timer);
  }, [isAsking, tries]);

  async function retry(): Promise<void> {
    setTries(tries + 1);
    const own = { queryKey: [questions, name] };
    // The one that is under way may never end.
    await queryClient.cancelQueries(own);
    // Whoever tries again means all that has failed on the screen.
    const isMeant = ({ queryKey, state }: Query) => queryKey[1] === name || state.status === 'error';
    const asked = queryClient.refetchQueries({ queryKey: [questions], type: 'active', predicate: isMeant });
    tell({ name, failure: null });
    await asked;
  }

  if (isAsking && !isLate) return { is: 'loading' };
  return { is: 'failed', why: isPaused ? offlineSentence : error ? sentenceFor(error) : slowSentence, retry: () => void retry() };
}
