import { useEffect, useState } from 'react';
import { ActionButton } from './ActionButton';
import styles from './LeftDraft.module.css';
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
  return (
    <div className={styles.left}>
      <p>You wrote this earlier. So far, only this phone has it.</p>
      <ActionButton look="pill" onClick={startOver}>
        Start over
      </ActionButton>
    </div>
  );
}
