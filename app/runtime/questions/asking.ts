import type { Query } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { offlineSentence, sentenceFor, slowSentence } from '../calls/sentences';
import { CallFailed, isSessionEnd } from '../calls/serverCall';
import type { Waiting } from './listState';
import { queryClient } from './queries';

/** The first part of every query's key. The second is the query's name. */
export const questions = 'questions';

const secondsBetweenTries = 30;

/**
 * Queries are repeated whenever their screen is shown, the app is opened again or the phone comes online. Failed ones are also
 * retried at intervals, in case the phone doesn't notice that it is online.
 */
export const freshness = () => ({
  refetchInterval: ({ state }: { state: { error: unknown } }) => state.error instanceof CallFailed && secondsBetweenTries * 1000,
});

/**
 * False while the first request since the screen was opened is still in progress. Until it has finished, a list that was empty before
 * isn't shown as empty, because it may have rows by now.
 */
export const isConfirmed = ({ isFetching, isFetchedAfterMount }: { isFetching: boolean; isFetchedAfterMount: boolean }) => isFetchedAfterMount || !isFetching;

const patienceSeconds = 20;

/** What to show while there is no answer. After a while, the user is told and can try again; a late answer is still used. */
export function useWaiting(name: string, query: { error: unknown; isPaused: boolean }, isAnswered: boolean): Waiting {
  const { isPaused } = query;
  const failure = isAnswered ? null : query.error;
  // Keep the error until there is an answer or the user tries again: automatic retries must not make it flicker.
  const [told, tell] = useState({ name, failure });
  if (told.name !== name || (failure ? failure !== told.failure : isAnswered && told.failure)) tell({ name, failure });
  const error = failure ?? (told.name === name ? told.failure : null);
  // If the session has ended, the app is about to open the login page, which explains it.
  const isAsking = !isAnswered && !isPaused && (!error || isSessionEnd(error));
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
    // The current request may never finish.
    await queryClient.cancelQueries(own);
    // "Try again" reloads everything on the screen that has failed.
    const isMeant = ({ queryKey, state }: Query) => queryKey[1] === name || state.status === 'error';
    const asked = queryClient.refetchQueries({ queryKey: [questions], type: 'active', predicate: isMeant });
    tell({ name, failure: null });
    await asked;
  }

  if (isAsking && !isLate) return { is: 'loading' };
  return { is: 'failed', why: isPaused ? offlineSentence : error ? sentenceFor(error) : slowSentence, retry: () => void retry() };
}
