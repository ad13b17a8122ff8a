import { useEffect, useState } from 'react';
import { FormNotice } from './FormNotice';
import type { useForm } from './useForm';

interface LeftDraftProps {
  form: Pick<ReturnType<typeof useForm>, 'draft' | 'given'>;
}

/** Tells whoever opens a form what an earlier visit has left in it, and lets him begin anew. */
export function LeftDraft({ form: { draft, given } }: LeftDraftProps) {
  const [isShown, setIsShown] = useState(false);
  useEffect(() => {
    void draft.isRead.then(() => setIsShown(JSON.stringify({ ...given, ...draft.now() }) !== JSON.stringify(given)));
  }, []);

  function startOver(): void {
    draft.discard();
    setIsShown(false);
  }

  if (!isShown) return null;
  return <FormNotice text="You wrote this earlier. So far, it's only on this phone." action="Start over" onAction={startOver} />;
}
