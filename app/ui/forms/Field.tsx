import { type ComponentProps, type ReactNode, useEffect, useId } from 'react';
import { say } from '../../runtime/screens/voice';
import styles from './Field.module.css';

interface FieldProps {
  label: string;
  /** What is wrong with the value, in words that help; empty while nothing is. */
  error?: string;
  /** Draws the control; the properties tie it to its label and its error. */
  children(control: { id: string; 'aria-invalid': boolean; 'aria-describedby': string | undefined }): ReactNode;
}

export function Field({ label, error, children }: FieldProps) {
  const id = useId();
  const errorId = `${id}-error`;

  // Whoever comes to the field later hears it there.
  useEffect(() => {
    if (error && document.activeElement?.id === id) void say(error);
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
  /** Refuses copying, cutting and pasting. */
  isTypedOnly?: boolean;
  /** A button inside the field, at its end. */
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
