import { type ComponentProps, type ReactNode, useEffect, useId } from 'react';
import { announce } from '../../runtime/screens/voice';
import styles from './Field.module.css';

interface FieldProps {
  label: string;
  /** What is wrong with the value, in words that help; empty if it is valid. */
  error?: string;
  /** Renders the control. Pass the given props on to it: they link it to its label and its error. */
  children(control: { id: string; 'aria-invalid': boolean; 'aria-describedby': string | undefined }): ReactNode;
}

export function Field({ label, error, children }: FieldProps) {
  const id = useId();
  const errorId = `${id}-error`;

  // Announces an error if its field has the focus. Otherwise, screen readers read it once the user reaches the field.
  useEffect(() => {
    if (error && document.activeElement?.id === id) void announce(error);
  }, [error, id]);

  return (
    <div className={styles.field}>
      <label className={styles.label} htmlFor={id}>
        {label}
      </label>
      <div className={styles.control}>{children({ id, 'aria-invalid': Boolean(error), 'aria-describedby': error ? errorId : undefined })}</div>
      {error && (
        <p className={styles.error} id={errorId}>
          {error}
        </p>
      )}
    </div>
  );
}

interface TextFieldProps extends Omit<ComponentProps<'input'>, 'onChange' | 'value'> {
  label: string;
  error?: string;
  value: string;
  onChange(value: string): void;
  /** Disables copying, cutting and pasting. */
  isTypedOnly?: boolean;
  /** A button inside the field, at the right. */
  children?: ReactNode;
}

const refuse = (event: { preventDefault(): void }) => event.preventDefault();

export function TextField({ label, error, onChange, isTypedOnly, children, ...input }: TextFieldProps) {
  const clipboard = isTypedOnly && { onCopy: refuse, onCut: refuse, onPaste: refuse };
  return (
    <Field label={label} error={error}>
      {(control) => (
        <>
          <input dir="auto" {...input} {...control} {...clipboard} onChange={(event) => onChange(event.target.value)} />
          {children}
        </>
      )}
    </Field>
  );
}
