import { type FocusEvent, type FormEvent, type ReactNode, useRef } from 'react';
import { ActionButton } from '../buttons/ActionButton';
import styles from './Form.module.css';
import { FormContent } from './FormContent';
import type { useForm } from './useForm';

interface FormProps {
  form: Pick<ReturnType<typeof useForm>, 'submit' | 'goOn' | 'isBusy' | 'draft' | 'waiting'>;
  /** The text on the button. */
  submit: string;
  children: ReactNode;
}

/**
 * Focusing one of these clears the errors of the last attempt. Focusing a button or a checkbox doesn't: it would move away from under
 * the finger as the errors above it disappear.
 */
const fields = 'input:not([type=checkbox]), textarea, select';

/** Fields with a button to send them. The keyboard's "Go" key sends them too. */
export function Form({ form, submit, children }: FormProps) {
  /** True while the app itself moves the focus to an invalid field: that must not clear the errors. */
  const isLed = useRef(false);

  async function submitted(event: FormEvent<HTMLFormElement>): Promise<void> {
    event.preventDefault();
    const element = event.currentTarget;
    // Pressing Enter in an open sheet of the form, such as in its search, must not send the form.
    if (element.querySelector('dialog[open]')) return;
    // Closes the keyboard, to make room for the result.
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
    <form className={styles.form} onSubmit={submitted} onFocus={focused} noValidate>
      <FormContent form={form}>
        {children}
        <div data-foot>
          <ActionButton type="submit" isBusy={form.isBusy}>
            {submit}
          </ActionButton>
        </div>
      </FormContent>
    </form>
  );
}
