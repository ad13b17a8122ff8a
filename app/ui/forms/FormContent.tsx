import { type ReactNode, useEffect, useRef, useState } from 'react';
import { lostFault, tryAgain } from '../../runtime/deeds/deeds';
import styles from './Form.module.css';
import { FormNotice } from './FormNotice';
import type { useForm } from './useForm';

interface FormContentProps {
  form: Pick<ReturnType<typeof useForm>, 'draft' | 'waiting'>;
  /** The names of fields that don't count as a draft if nothing else has been filled in. */
  choices?: string[];
  children: ReactNode;
}

/** The form's fields. A notice above them says if an earlier visit left a draft, or a request that hasn't been sent yet. */
export function FormContent({ form: { draft, waiting }, choices = [], children }: FormContentProps) {
  const [isLeft, setIsLeft] = useState(false);
  const isWritten = (name: string) => !choices.includes(name);
  useEffect(() => {
    void draft.isRead.then(() => setIsLeft(Object.keys(draft.now()).some(isWritten)));
  }, []);
  // After the user has emptied the form, new input is no longer from an earlier visit.
  if (isLeft && !Object.keys(draft.written).some(isWritten)) setIsLeft(false);

  const notice = useRef<HTMLDivElement>(null);
  const isWaiting = !!waiting;
  useEffect(() => {
    if (isWaiting) notice.current!.scrollIntoView({ block: 'nearest' });
  }, [isWaiting]);

  /** A deed that was left by an earlier visit has no fault until it fails again. */
  const isLost = !waiting?.Fault || waiting.Fault === lostFault;

  return (
    <>
      {waiting && (
        <FormNotice
          ref={notice}
          text={`This hasn't been sent yet. ${isLost ? "We'll send it as soon as you're connected, even if you leave this page." : waiting.Fault}`}
          action="Try now"
          isAlert
          onAction={() => tryAgain(waiting.Lane)}
        />
      )}
      {!waiting && isLeft && <FormNotice text="You wrote this earlier and haven't sent it yet." action="Start over" onAction={() => draft.discard()} />}
      <div className={styles.fields} inert={isWaiting}>
        {children}
      </div>
    </>
  );
}
