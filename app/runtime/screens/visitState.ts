import { useMemo, useState } from 'react';
import { useLocation } from 'react-router';
import { queryClient } from '../questions/queries';
import { visitor } from './navigation';

// Stored with everything else that screens remember about a member, so that signing out deletes it.
const visits = 'visits';
queryClient.setQueryDefaults([visits], { gcTime: Number.POSITIVE_INFINITY });

const storedUnder = () => `${visits} of ${visitor()}`;

/** Lets the page remember all visits after a reload. */
export function keepVisits(): void {
  sessionStorage.setItem(storedUnder(), JSON.stringify(queryClient.getQueriesData({ queryKey: [visits] })));
}

/** Call this when the app starts. */
export function restoreVisits(): void {
  for (const [place, value] of JSON.parse(sessionStorage.getItem(storedUnder()) ?? '[]')) queryClient.setQueryData(place, value);
  sessionStorage.removeItem(storedUnder());
}

/** Remembers a value for one visit to a screen, in case the user comes back to it. A new visit starts without it. */
export function useVisitMemory<T>(name: string): { recall(): T | undefined; keep(value: T): void } {
  const { key } = useLocation();
  return useMemo(() => {
    const place = [visits, key, name];
    return {
      recall: () => queryClient.getQueryData<T>(place),
      keep: (value) => void queryClient.setQueryData<T>(place, value),
    };
  }, [key, name]);
}

/** Like `useState`, but restored when the user comes back to this visit. */
export function useVisitState<T>(name: string, atFirst: T): [T, (value: T) => void] {
  const { recall, keep } = useVisitMemory<T>(name);
  const [value, setValue] = useState(() => recall() ?? atFirst);
  function change(next: T): void {
    keep(next);
    setValue(next);
  }
  return [value, change];
}
