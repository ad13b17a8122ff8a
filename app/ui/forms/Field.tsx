import { type ComponentProps, type ReactNode, useEffect, useId } from 'react';
import { announce } from '../../runtime/screens/voice';
import { plainNumber } from '../../runtime/texts/format';
import styles from './Field.module.css';

interface FieldProps {
  label: string;
  /** The problem with the value and how to solve it; empty if it is valid. */
  error?: string;
  /** Something unusual about a valid value. It doesn't keep the form from being sent. */
  warning?: string;
  /** Renders the control. Pass the given props on to it: they link it to its label and its error. */
  children(control: { id: string; 'aria-invalid': boolean; 'aria-describedby': string | undefined }): ReactNode;
}

export function Field({ label, error, warning, children }: FieldProps) {
  const id = useId();
  const noteId = `${id}-note`;
  const note = error || warning;

  // Announces the note if its field has the focus. Otherwise, screen readers read it once the user reaches the field.
  useEffect(() => {
    if (note && document.activeElement?.id === id) void announce(note);
  }, [note, id]);

  return (
    <div className={styles.field}>
      <label className={styles.label} htmlFor={id}>
        {label}
      </label>
      <div className={styles.control}>{children({ id, 'aria-invalid': Boolean(error), 'aria-describedby': note ? noteId : undefined })}</div>
      {note && (
        <p className={styles.note} id={noteId}>
          {note}
        </p>
      )}
    </div>
  );
}

interface TextFieldProps extends Omit<ComponentProps<'input'>, 'onChange' | 'value'> {
  label: string;
  error?: string;
  warning?: string;
  value: string;
  onChange(value: string): void;
  /** Disables copying, cutting and pasting. */
  isTypedOnly?: boolean;
  /** A button inside the field, at the right. */
  children?: ReactNode;
}

const refuse = (event: { preventDefault(): void }) => event.preventDefault();

export function TextField({ label, error, warning, onChange, isTypedOnly, children, ...input }: TextFieldProps) {
  const clipboard = isTypedOnly && { onCopy: refuse, onCut: refuse, onPaste: refuse };
  const isNumber = input.type === 'tel' || input.inputMode === 'numeric';
  return (
    <Field label={label} error={error} warning={warning}>
      {(control) => (
        <>
          <input dir="auto" {...input} {...control} {...clipboard} onChange={({ target: { value } }) => onChange(isNumber ? plainNumber(value) : value)} />
          {children}
        </>
      )}
    </Field>
  );
}
