import { useMemo, useState } from 'react';
import { useLocation } from 'react-router';
import { queryClient } from '../questions/queries';

// Beside everything else that screens remember of a member, so that it goes with him.
const visits = 'visits';
queryClient.setQueryDefaults([visits], { gcTime: Number.POSITIVE_INFINITY });

/** What one visit of a screen leaves for whoever comes back to it. Another visit of the same screen begins anew. */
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

/** State that stands as it was left when somebody comes back to this visit. */
export function useVisitState<T>(name: string, atFirst: T): [T, (value: T) => void] {
  const { recall, keep } = useVisitMemory<T>(name);
  const [value, setValue] = useState(() => recall() ?? atFirst);
  function change(next: T): void {
    keep(next);
    setValue(next);
  }
  return [value, change];
}
