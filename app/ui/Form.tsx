import { type FormEvent, type ReactNode, useState } from 'react';
import { flushSync } from 'react-dom';
import { closeFeedback, shownFeedback } from '../runtime/feedback';
import { ActionButton } from './ActionButton';
import styles from './Form.module.css';

interface FormProps {
  /** What the button says. */
  submit: string;
  /** Checks and sends what was typed. Until that is done, nothing sends it a second time. */
  onSubmit(): Promise<void>;
  children: ReactNode;
}

/** Fields, and the button that sends them; the keyboard's own key does the same. */
export function Form({ submit, onSubmit, children }: FormProps) {
  const [isBusy, setIsBusy] = useState(false);

  async function submitted(event: FormEvent<HTMLFormElement>): Promise<void> {
    event.preventDefault();
    if (isBusy) return;
    const form = event.currentTarget;
    // The keyboard leaves, and makes room for the answer.
    if (form.contains(document.activeElement)) (document.activeElement as HTMLElement).blur();
    // What was said before this try; a warning still holds.
    if (shownFeedback()?.kind !== 'warning') closeFeedback();
    setIsBusy(true);
    try {
      await onSubmit();
    } finally {
      flushSync(() => setIsBusy(false));
    }
    form.querySelector('[aria-invalid="true"]')?.scrollIntoView({ block: 'center', behavior: 'smooth' });
  }

  return (
    <form className={styles.form} onSubmit={submitted} noValidate>
      {children}
      <ActionButton type="submit" isBusy={isBusy}>
        {submit}
      </ActionButton>
    </form>
  );
}
