import { type FocusEvent, type FormEvent, type ReactNode, useRef } from 'react';
import { ActionButton } from '../buttons/ActionButton';
import styles from './Form.module.css';
import { FormContent } from './FormContent';
import type { useForm } from './useForm';

interface FormProps {
  form: Pick<ReturnType<typeof useForm>, 'submit' | 'goOn' | 'isBusy' | 'draft' | 'given' | 'waiting'>;
  /** What the button says. */
  submit: string;
  /** As high as the screen, with the button in sight at its foot. */
  isTall?: boolean;
  children: ReactNode;
}

/** Those in which somebody types or chooses. A button could move away from under the finger that has just met it. */
const fields = 'input:not([type=checkbox]), textarea, select';

/** Fields, and the button that sends them; the keyboard's own key does the same. */
export function Form({ form, submit, isTall, children }: FormProps) {
  /** The app itself puts the focus on a field, and the member has yet to hear what is wrong there. */
  const isLed = useRef(false);

  async function submitted(event: FormEvent<HTMLFormElement>): Promise<void> {
    event.preventDefault();
    const element = event.currentTarget;
    // The keyboard leaves, and makes room for the answer.
    element.querySelector<HTMLElement>('[type="submit"]')!.focus({ preventScroll: true });
    await form.submit();
    const fault = element.querySelector<HTMLElement>('[aria-invalid="true"]');
    isLed.current = true;
    fault?.focus({ preventScroll: true });
    isLed.current = false;
    fault?.scrollIntoView({ block: 'center', behavior: 'smooth' });
  }

  function focused({ target }: FocusEvent): void {
    if (!isLed.current && target.matches(fields)) form.goOn();
  }

  return (
    <form className={isTall ? styles.tall : styles.form} onSubmit={submitted} onFocus={focused} noValidate>
      <FormContent form={form}>
        {children}
        <div data-foot className={isTall ? styles.foot : undefined}>
          <ActionButton type="submit" isBusy={form.isBusy}>
            {submit}
          </ActionButton>
        </div>
      </FormContent>
    </form>
  );
}
